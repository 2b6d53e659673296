import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'
import type { EditionName } from '../../../editions/editions'
import { type LegalDocumentName, legalDocuments } from './legalDocuments'

interface Options {
  readonly name: LegalDocumentName
  readonly appName: EditionName
  /** The country of the document. The user may live in another one. */
  readonly countryCode: string
  /** The user's locale. */
  readonly locale: string
  /** Returns only a text of this country, or null. */
  readonly isStrict?: boolean
  /** Prefers the text that contains the name of the signed-in user. */
  readonly isPersonal?: boolean
}

/** Returns the import of the best text, or null. A text of the country is better than one in the user's language. */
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
