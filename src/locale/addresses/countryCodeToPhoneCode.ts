import callingCodes from 'virtual:calling-codes'

/** The calling code that a phone number of the country usually has. */
export const countryCodeToPhoneCode = (countryCode: string) => callingCodes[countryCode]
