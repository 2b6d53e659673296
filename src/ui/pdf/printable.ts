/** All that Helvetica, which every reader of PDF files brings along, can write. */
const isWritable = /^[\n -~\u00a0-ÿ€‚ƒ„…†‡ˆ‰Š‹ŒŽ‘’“”•–—˜™š›œžŸ]$/u

const replacements: Readonly<Record<string, string>> = {
  '\u202f': '\u00a0',
  '\u2212': '-',
  ł: 'l',
  Ł: 'L',
  đ: 'd',
  Đ: 'D',
  ı: 'i',
}

const replacementOf = (character: string) => {
  const known = replacements[character]
  if (known) return known
  if (/\s/.test(character)) return ' '
  // Joiners, marks that belong to a letter before them, and emoji are left out.
  if (/\p{M}|\p{C}|\p{Extended_Pictographic}|\p{Emoji_Modifier}/u.test(character)) return ''
  // "ő" is an "o" with a mark.
  const [letter = ''] = character.normalize('NFKD')
  return isWritable.test(letter) ? letter : '?'
}

/** Writes what the font lacks in the nearest way that it has: names and messages may hold any character. */
export const printable = (text: string) =>
  Array.from(text.normalize('NFC').replace(/₱\s?/g, 'PHP\u00a0'), (character) =>
    isWritable.test(character) ? character : replacementOf(character),
  ).join('')
