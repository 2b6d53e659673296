/** The ampersand comes first, so that `encode` leaves the ampersands of the other entities alone. */
const entities = [
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ['"', '&quot;'],
] as const

/** Partners store these four characters as HTML entities. */
export const htmlEntityCodec = {
  decode: (text = '') =>
    entities.reduceRight((rest, [character, entity]) => rest.replaceAll(entity, character), text),
  encode: (text: string) =>
    entities.reduce((rest, [character, entity]) => rest.replaceAll(character, entity), text),
}
