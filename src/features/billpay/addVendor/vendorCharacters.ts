/** The characters that the billers' system accepts. */
export const vendorCharacters = {
  vendorAddress: /^[a-z\d# -]+$/i,
  vendorCity: /^[a-z\d' -]+$/i,
  vendorZip: /^[a-z\d-]+$/i,
  vendorAccountNumber: /^[a-z\d -]+$/i,
} as const

/**
 * Converts a text to these characters. Letters lose their accents, and characters without an equivalent are removed.
 */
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
