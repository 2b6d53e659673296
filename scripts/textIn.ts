import type { Language } from '../contract/languages.ts'

/** The text of a message id in each language; "fr-CA" only where Canada needs more than the words below. */
export interface CatalogueRow extends Readonly<Record<Exclude<Language, 'fr-CA'>, string>> {
  readonly 'fr-CA'?: string
  /** The edition that the text names on purpose, in all editions. */
  readonly names?: string
}

/** Each word has the gender of its counterpart, so that the sentence around it holds. */
const canadianWords: Readonly<Record<string, string>> = {
  'e-mail': 'courriel',
  'E-mail': 'Courriel',
  portable: 'cellulaire',
  Portable: 'Cellulaire',
  SMS: 'texto',
  selfie: 'égoportrait',
  'service client': 'service à la clientèle',
  'jours ouvrés': 'jours ouvrables',
}
const franceWords = new RegExp(`\\b(${Object.keys(canadianWords).join('|')})`, 'g')

/** The spaces beside signs. A plain one could leave the sign alone at the start of a line. */
const spaceBeforeSign = /\s(?=[?!;:%»])|(?<=«)\s/g
const narrowSpace = '\u202f'
export const withFrenchSpaces = (text: string) => text.replace(spaceBeforeSign, narrowSpace)

/** The text of a row in a language. */
export const textIn = (row: CatalogueRow, language: Language): string => {
  if (language === 'fr') return withFrenchSpaces(row.fr)
  if (language !== 'fr-CA') return row[language]
  const text = row['fr-CA'] ?? row.fr.replace(franceWords, (word) => canadianWords[word] ?? word)
  // Canada writes "?", "!" and ";" without a space.
  return withFrenchSpaces(text.replace(/\s(?=[?!;])/g, ''))
}
