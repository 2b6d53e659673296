import type { AppSettings } from '../contract/pageConfig.ts'

const inEveryLanguage = (...keys: string[]) => [
  ...keys,
  ...['EN', 'ES', 'FR', 'TL'].flatMap((language) => keys.map((key) => `${language}_${key}`)),
]

/** The keys that texts can use in every edition. */
export const appSettingsKeys: readonly string[] = [
  'APP_NAME',
  'APP_NAME_LONG',
  'MX_APP_NAME_LONG',
  'ONBOARDING_TAGLINE_KEY',
  'DEBIT_CARD_NAME',
  ...inEveryLanguage('ADDRESS_LINE_1', 'ADDRESS_LINE_2'),
  ...inEveryLanguage('SUPPORT_EMAIL'),
  ...inEveryLanguage('SUPPORT_EMAIL_DEBIT'),
  ...inEveryLanguage('HELP_EMAIL'),
  ...inEveryLanguage('PHONE_NUMBER'),
  ...inEveryLanguage('PHONE_NUMBER_DEBIT'),
  'WEBSITE_URL',
  'INVITE_URL',
  'APP_ANDROID_URL',
  'APP_IOS_URL',
]

/** An edition's own settings. A variant for one language, such as `ES_PHONE_NUMBER`, is needed only if it differs. */
interface BrandSettings {
  readonly APP_NAME: string
  /** The company behind the edition, if it has another name. */
  readonly APP_NAME_LONG?: string
  /** The id of the text under the logo of the splash page. */
  readonly ONBOARDING_TAGLINE_KEY: 'Tagline_Main' | 'Tagline_Other'
  readonly ADDRESS_LINE_1: string
  readonly ADDRESS_LINE_2: string
  readonly SUPPORT_EMAIL: string
  readonly SUPPORT_EMAIL_DEBIT: string
  readonly HELP_EMAIL: string
  readonly PHONE_NUMBER: string
  readonly PHONE_NUMBER_DEBIT: string
  /** Only the host name. */
  readonly WEBSITE_URL: string
  readonly INVITE_URL: string
  readonly APP_ANDROID_URL: string
  readonly APP_IOS_URL: string
  /** The card's name in the edition's cardholder agreement. Texts add "Prepaid Card". */
  readonly DEBIT_CARD_NAME?: string
  /** Of the bank behind the edition's cards, if it is not the common one. */
  readonly DIRECT_DEPOSIT_ROUTING_NUMBER?: string
  readonly CLABE?: string
  readonly CLABE_BANK?: string
  readonly MX_ADDRESS_LINE_1?: string
  readonly MX_ADDRESS_LINE_2?: string
  readonly [variant: `${'EN' | 'ES' | 'FR' | 'TL'}_${string}`]: string
}

const common = {
  DEBIT_CARD_NAME: 'Orvel Visa®',
  DIRECT_DEPOSIT_ROUTING_NUMBER: '123456780',
  /** The account that receives pesos from Mexican banks. */
  CLABE: '000580005550101424',
  CLABE_BANK: 'Banco del Faro',
  /** The company that is responsible for the wallet in Mexico. */
  MX_APP_NAME_LONG: 'Tolvana México, S.A. de C.V.',
  MX_ADDRESS_LINE_1: 'Calle del Faro 118, Piso 4',
  MX_ADDRESS_LINE_2: 'Monterrey, N.L. 64000',
}

/** Adds the settings that all editions share, and the missing variants for each language. */
export function brandSettings(own: BrandSettings): AppSettings {
  const written = new Map(Object.entries<string>({ ...common, APP_NAME_LONG: own.APP_NAME, ...own }))
  for (const key of appSettingsKeys) {
    const value = written.get(key) ?? written.get(key.replace(/^(EN|ES|FR|TL)_/, ''))
    if (value !== undefined) written.set(key, value)
  }
  return Object.fromEntries(written)
}
