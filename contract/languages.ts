/** The languages of the texts. The Canadian French texts are derived from the French ones. */
export const languages = ['en', 'es', 'fr', 'fr-CA', 'tl'] as const

export type Language = (typeof languages)[number]

/** The language of the texts for a locale such as "es-MX". */
export const languageOf = (locale: string): Language =>
  languages.find((language) => language === locale) ??
  languages.find((language) => language === locale.slice(0, 2)) ??
  'en'
