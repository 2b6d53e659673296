import type { AppSettings } from '../../../contract/pageConfig'

type Settings = Readonly<Record<string, string | AppSettings | undefined>>

/** An edition's value for a document: its language's own, else everybody's. A missing one shows the name of its key. */
export function legalBrandValue(settings: Settings, language: string, key: string) {
  const own = settings[language]
  const value = (typeof own === 'object' ? own[key] : undefined) ?? settings[key]
  if (typeof value === 'string') return value
  return key === 'FULL_ADDRESS' ? fullAddress(settings) : key
}

const fullAddress = ({ ADDRESS_LINE_1 = '', ADDRESS_LINE_2 = '' }: Settings) =>
  `${ADDRESS_LINE_1} ${ADDRESS_LINE_2}`.trim()
