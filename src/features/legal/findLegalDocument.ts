import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'
import type { EditionName } from '../../../editions/editions'
import { type LegalDocumentName, legalDocuments } from './legalDocuments'

interface Options {
  readonly name: LegalDocumentName
  readonly appName: EditionName
  /** Whose documents they are; the reader may live elsewhere. */
  readonly countryCode: string
  /** The reader's. */
  readonly locale: string
  /** Takes a text of that country or none. */
  readonly isStrict?: boolean
  /** Prefers the text that names the signed-in user. */
  readonly isPersonal?: boolean
}

/** The import of the text that fits best, or null. What a country has agreed on comes before the reader's language. */
export function findLegalDocument({ appName, isPersonal, isStrict, name, ...wanted }: Options) {
  const country = wanted.countryCode.toUpperCase()
  const language = wanted.locale.slice(0, 2).toLowerCase()
  const entry = [
    `${language}-${country}`,
    ...LOCALES_SUPPORTED.filter((locale) => locale.endsWith(`-${country}`)),
    ...(isStrict ? [] : [...LOCALES_SUPPORTED.filter((locale) => locale.startsWith(language)), 'en-US']),
  ]
    .map((locale) => legalDocuments[locale]?.[name])
    .find((entry) => entry !== undefined)
  if (!entry) return null
  return (isPersonal && entry.personalText) || (entry.ownTexts?.[appName] ?? entry.text)
}
