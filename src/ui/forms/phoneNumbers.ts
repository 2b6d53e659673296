import { AsYouType, type CountryCode, isSupportedCountry } from 'libphonenumber-js/max'

/** Writes a number as its country does. */
export const formatNationalNumber = (number: string, countryCode: string) =>
  isSupportedCountry(countryCode)
    ? new AsYouType(countryCode as CountryCode).input(number.replace(/\D/g, ''))
    : number
