/** The ampersand comes first, so that encoding leaves alone what the later pairs have written. */
const entities = [
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ['"', '&quot;'],
] as const

/** Partners store four characters as HTML entities. */
export const htmlEntityCodec = {
  decode: (text = '') =>
    entities.reduceRight((rest, [character, entity]) => rest.replaceAll(entity, character), text),
  encode: (text: string) =>
    entities.reduce((rest, [character, entity]) => rest.replaceAll(character, entity), text),
}
