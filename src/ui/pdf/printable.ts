import { fontOf } from './fonts'

/** All characters of Helvetica, which every PDF reader has. */
const isWritable = /^[\n -~\u00a0-ÿ€‚ƒ„…†‡ˆ‰Š‹ŒŽ‘’“”•–—˜™š›œžŸ]$/u

const replacements: Readonly<Record<string, string>> = { '\u202f': '\u00a0', '\u2212': '-' }

const replacementOf = (character: string) => {
  const known = replacements[character]
  if (known) return known
  if (/\s/.test(character)) return ' '
  // Leaves out joiners, combining marks and emoji.
  if (/\p{M}|\p{C}|\p{Extended_Pictographic}|\p{Emoji_Modifier}/u.test(character)) return ''
  const [letter = ''] = character.normalize('NFKD')
  return isWritable.test(letter) ? letter : '?'
}

/** Replaces each character that no font has by a similar one. Names and messages can contain any character. */
export const printable = (text: string) =>
  Array.from(text.normalize('NFC').replace(/₱\s?/g, 'PHP\u00a0'), (character) =>
    isWritable.test(character) || fontOf(character) ? character : replacementOf(character),
  ).join('')

/** Returns Helvetica, and the fonts for the letters that it lacks. */
export const fontsFor = (text: string) =>
  [
    'Helvetica',
    ...new Set(Array.from(text, (character) => (isWritable.test(character) ? undefined : fontOf(character)))),
  ].filter((font) => font !== undefined)
