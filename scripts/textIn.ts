import type { Language } from '../contract/languages.ts'

/** A message's text in each language. "fr-CA" is only needed if the words below are not enough for Canada. */
export interface CatalogueRow extends Readonly<Record<Exclude<Language, 'fr-CA'>, string>> {
  readonly 'fr-CA'?: string
  /** The edition that the text names on purpose, whichever edition shows it. */
  readonly names?: string
}

/** Each Canadian word has the same gender as the French one, so that the sentence around it stays correct. */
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

/** Spaces beside punctuation marks. A normal space could leave the mark alone at the start of a line. */
const spaceBeforeSign = /\s(?=[?!;:%»])|(?<=«)\s/g
const narrowSpace = '\u202f'
export const withFrenchSpaces = (text: string) => text.replace(spaceBeforeSign, narrowSpace)

export const textIn = (row: CatalogueRow, language: Language): string => {
  if (language === 'fr') return withFrenchSpaces(row.fr)
  if (language !== 'fr-CA') return row[language]
  const text = row['fr-CA'] ?? row.fr.replace(franceWords, (word) => canadianWords[word] ?? word)
  // Canada writes "?", "!" and ";" without a space.
  return withFrenchSpaces(text.replace(/\s(?=[?!;])/g, ''))
}
