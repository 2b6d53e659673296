import { fontOf } from './fonts'

/** All that Helvetica, which every reader of PDF files brings along, can write. */
const isWritable = /^[\n -~\u00a0-ÿ€‚ƒ„…†‡ˆ‰Š‹ŒŽ‘’“”•–—˜™š›œžŸ]$/u

const replacements: Readonly<Record<string, string>> = { '\u202f': '\u00a0', '\u2212': '-' }

const replacementOf = (character: string) => {
  const known = replacements[character]
  if (known) return known
  if (/\s/.test(character)) return ' '
  // Joiners, marks that belong to a letter before them, and emoji are left out.
  if (/\p{M}|\p{C}|\p{Extended_Pictographic}|\p{Emoji_Modifier}/u.test(character)) return ''
  const [letter = ''] = character.normalize('NFKD')
  return isWritable.test(letter) ? letter : '?'
}

/** Writes what no font has in the nearest way that one has: names and messages may hold any character. */
export const printable = (text: string) =>
  Array.from(text.normalize('NFC').replace(/₱\s?/g, 'PHP\u00a0'), (character) =>
    isWritable.test(character) || fontOf(character) ? character : replacementOf(character),
  ).join('')

/** Helvetica, then the fonts for what it lacks in a printable text. */
export const fontsFor = (text: string) =>
  [
    'Helvetica',
    ...new Set(Array.from(text, (character) => (isWritable.test(character) ? undefined : fontOf(character)))),
  ].filter((font) => font !== undefined)
