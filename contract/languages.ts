/** What texts are written in. French as Canada reads it has texts of its own, derived from the French ones. */
export const languages = ['en', 'es', 'fr', 'fr-CA', 'tl'] as const

export type Language = (typeof languages)[number]

/** The language that a reader of a locale such as "es-MX" sees. */
export const languageOf = (locale: string): Language =>
  languages.find((language) => language === locale) ??
  languages.find((language) => language === locale.slice(0, 2)) ??
  'en'
