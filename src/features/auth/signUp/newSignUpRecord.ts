/*
 * Builds the starting values of a sign-up from a country code. What depends on the country comes
 * from `valuesOfCountry`, which can also be applied alone; the remaining entries start empty or
 * null.
 */
import { USER_TYPE } from '../../../../contract/enumerations'
import { countryCodeToPhoneCode } from '../../../locale/addresses/countryCodeToPhoneCode'
import { newIdScan } from '../../identity/idScan/IdScan'
import { noKycAnswers } from '../../identity/kyc/KycAnswers'
import type { SignUpRecord } from './SignUpRecord'

/**
 * A country that is not listed gets an empty currency code: 'PH' gives 'PHP', but 'FR' gives ''.
 */
const currencyByCountry: Readonly<Record<string, string>> = {
  AR: 'ARS',
  CA: 'CAD',
  GB: 'GBP',
  MT: 'EUR',
  MX: 'MXN',
  PH: 'PHP',
  US: 'USD',
}

/** The values that follow from the country of residence, until the user changes them. */
export const valuesOfCountry = (countryCode: string) => ({
  countryCode,
  currencyCode: currencyByCountry[countryCode] ?? '',
  phoneCountryCallingCode: countryCodeToPhoneCode(countryCode) ?? '',
  countryOfBirth: countryCode,
  stateOfBirth: '',
  nationality: countryCode,
  permanentCountryCode: countryCode,
  idScan: newIdScan(countryCode),
})

/**
 * `verification` starts as null, which no entered code equals, so the first code is sent to the
 * server for confirmation.
 */
export const newSignUpRecord = (countryCode: string): SignUpRecord => ({
  ...noKycAnswers,
  ...valuesOfCountry(countryCode),
  type: USER_TYPE.PERSONAL,
  email: '',
  phoneNumber: '',
  claimed: null,
  confirmCode: '',
  verification: null,
  password: '',
  confirmPassword: '',
  name1: '',
  name2: '',
  name3: '',
  addressByCountry: {},
  refusedHandles: null,
})
