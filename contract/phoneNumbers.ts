import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max'

// Large: the client imports this module on use.

export interface PhoneNumber {
  /** Calling code and number, digits only: the form in which numbers are stored and compared. */
  readonly phone: string
  readonly callingCode: string
  readonly nationalNumber: string
  readonly countryCode: string
}

/**
 * The digits of a calling code as somebody typed it. Mexico gave up the 1 before its mobile numbers; people and address
 * books have kept it.
 */
export const callingCodeIn = (typed: string) => typed.replace(/\D/g, '').replace(/^521$/, '52')

const parsed = (digits: string) => {
  const number = parsePhoneNumberFromString(`+${digits}`)
  return number?.isValid() ? number : undefined
}

/**
 * Reads a number as people write it: with or without trunk zero, "+", spaces and brackets. `callingCode` is that of
 * numbers which name none themselves. Null when there is no such number.
 */
export const readPhoneNumber = (text: string, callingCode: string): PhoneNumber | null => {
  const typed = text.normalize('NFKC')
  const digits = typed
    .replace(/\D/g, '')
    .replace(/^00/, '')
    .replace(/^521(\d{10})$/, '52$1')
  const isInternational = /^[^\d+]*(\+|00)/.test(typed)
  const number = (!isInternational && parsed(callingCodeIn(callingCode) + digits)) || parsed(digits)
  if (!number) return null
  const { country = '', countryCallingCode, nationalNumber } = number
  return {
    phone: countryCallingCode + nationalNumber,
    callingCode: countryCallingCode,
    nationalNumber,
    countryCode: country,
  }
}

/** An e-mail address or phone number, however it was typed, as the host keeps it; empty when nobody can have it. */
export const handleOf = (typed: string, callingCode = '') =>
  typed.includes('@')
    ? typed
        .replace(/\p{Format}/gu, '')
        .trim()
        .toLowerCase()
    : (readPhoneNumber(typed, callingCode)?.phone ?? '')

interface Owner {
  readonly address: { readonly countryCode: string }
  readonly profiles: { readonly local: { readonly phone: { readonly countryCallingCode: string } } }
}

/** The calling code that someone leaves out: that of their own number, else of their country. */
export const callingCodeOf = ({ address: { countryCode }, profiles }: Owner) =>
  profiles.local.phone.countryCallingCode ||
  (isSupportedCountry(countryCode) ? getCountryCallingCode(countryCode) : '')
