import countries from 'virtual:countries'
import { APP_ID_OBRIN } from '../editions/appIds'
import type { Country } from './countryTypes'

const standard: ReadonlyMap<string, Country> = new Map(countries.standard)
const obrin: ReadonlyMap<string, Country> = new Map(countries.obrin)

/** The countries that an edition knows, by their two-letter codes. */
export const getCountryData = (appId: number) => (appId === APP_ID_OBRIN ? obrin : standard)

/** The calling code that a phone number of the country usually has. */
export const countryCodeToPhoneCode = (countryCode: string) => standard.get(countryCode)?.callingCode[0]
