import {
  AsYouType,
  getCountries,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
  validatePhoneNumberLength,
} from 'libphonenumber-js/max'
import { oneKeyError } from '../../../contract/ValidatedError'
import { isBlockedPhilippineNumber } from './philippineCarriers'
import type { Checked } from './schemaValidator'

// Large: import this module on use.

/** Writes a number as its country does. */
export const formatNationalNumber = (number: string, countryCode: string) =>
  isSupportedCountry(countryCode) ? new AsYouType(countryCode).input(number.replace(/\D/g, '')) : number

interface PhoneNumber {
  /** Calling code and number, digits only. */
  readonly phone: string
  readonly callingCode: string
  readonly countryCode: string
}

const callingCodes = new Set<string>(getCountries().map((country) => getCountryCallingCode(country)))

/**
 * Checks a mobile number as its two fields hold it. An error names its keys after `key`: for "newPhone" they are
 * "newPhoneCountryCallingCode", "newPhoneNumber", "newPhoneNumberTooLong" and so on.
 */
export const validatePhoneNumber = (
  { callingCode, number }: { readonly callingCode: string; readonly number: string },
  key: 'phone' | 'newPhone' = 'phone',
): Checked<PhoneNumber> => {
  const refusal = (errorKey: string, type: string) => ({ error: oneKeyError(errorKey, type) })

  const code = callingCode.replace(/\D/g, '')
  const digits = number.replace(/\D/g, '')
  if (!code) return refusal(`${key}CountryCallingCode`, 'string.empty')
  if (!number.trim()) return refusal(`${key}Number`, 'string.empty')
  if (digits.length > 13) return refusal(`${key}NumberTooLong`, 'any.only')

  // Some islands are known by the area code that follows their shared calling code 1.
  const area = /^1\d{3}$/.test(code) ? code.slice(1) : ''
  const defaultCallingCode = area ? '1' : code
  if (!callingCodes.has(defaultCallingCode)) return refusal(`${key}CountryCallingCode`, 'any.invalid')

  const parsed = parsePhoneNumberFromString(area + number.trim(), { defaultCallingCode })
  if (parsed?.country && parsed.countryCallingCode === defaultCallingCode && parsed.isValid()) {
    const { country, nationalNumber } = parsed
    if (country === 'PH' && isBlockedPhilippineNumber(nationalNumber)) {
      return refusal('phoneNumberBlocked', 'any.only')
    }
    const phone = defaultCallingCode + nationalNumber
    return { error: null, value: { phone, callingCode: callingCode.trim(), countryCode: country } }
  }
  const problem = validatePhoneNumberLength(area + number.trim(), { defaultCallingCode })
  if (problem === 'TOO_LONG') return refusal(`${key}NumberTooLong`, 'any.only')
  if (problem === 'TOO_SHORT') return refusal(`${key}NumberTooShort`, 'any.only')
  return refusal(`${key}Number`, 'any.invalid')
}
