import type { ValidatedError } from '../../../../contract/ValidatedError'
import type { AddressesByCountry } from '../../../ui/addresses/addressFields'
import type { IdScan } from '../../identity/idScan/IdScan'
import type { KycAnswers } from '../../identity/kyc/KycAnswers'
import type { HandlesOfSignUp } from './signUpCalls'

/** The values that the steps of a sign-up share. */
export interface SignUpRecord extends KycAnswers {
  /** One of `USER_TYPE`. */
  readonly type: number
  readonly countryCode: string
  readonly currencyCode: string
  readonly email: string
  readonly phoneCountryCallingCode: string
  readonly phoneNumber: string
  /** The values for which the first step has requested a code. */
  readonly claimed: HandlesOfSignUp | null
  readonly confirmCode: string
  /** The code or token that has verified the phone number or e-mail address. */
  readonly verification: string | null
  readonly password: string
  readonly confirmPassword: string
  readonly name1: string
  readonly name2: string
  readonly name3: string
  readonly addressByCountry: AddressesByCountry
  readonly idScan: IdScan
  /** A refusal from a later step that only the first step can correct. The first step shows it. */
  readonly refusedHandles: ValidatedError | null
}
