import type { AppSettings } from '../../../contract/pageConfig'

type Settings = Readonly<Record<string, string | AppSettings | undefined>>

/**
 * Returns an edition's value for a document. The value for the document's language comes first, then the general one.
 * If both are missing, returns the key.
 */
export function legalBrandValue(settings: Settings, language: string, key: string) {
  const own = settings[language]
  const value = (typeof own === 'object' ? own[key] : undefined) ?? settings[key]
  if (typeof value === 'string') return value
  return key === 'FULL_ADDRESS' ? fullAddress(settings) : key
}

const fullAddress = ({ ADDRESS_LINE_1 = '', ADDRESS_LINE_2 = '' }: Settings) =>
  `${ADDRESS_LINE_1} ${ADDRESS_LINE_2}`.trim()
