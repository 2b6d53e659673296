/** What the billers' system can write. */
export const vendorCharacters = {
  vendorAddress: /^[a-z\d# -]+$/i,
  vendorCity: /^[a-z\d' -]+$/i,
  vendorZip: /^[a-z\d-]+$/i,
  vendorAccountNumber: /^[a-z\d -]+$/i,
} as const

/** Writes a text in these characters: letters lose their accents, and what has no like is left out. */
export const writtenIn = (characters: RegExp, text: string) =>
  [
    ...text
      .normalize('NFKD')
      .replace(/\s/g, ' ')
      .replace(/\p{Dash_Punctuation}/gu, '-')
      .replace(/[‘’]/g, "'"),
  ]
    .filter((character) => characters.test(character))
    .join('')
