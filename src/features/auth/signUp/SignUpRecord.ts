import type { ValidatedError } from '../../../../contract/ValidatedError'
import type { AddressesByCountry } from '../../../ui/addresses/addressFields'
import type { IdScan } from '../../identity/idScan/IdScan'
import type { KycAnswers } from '../../identity/kyc/KycAnswers'

/** What the steps of one sign-up share. */
export interface SignUpRecord extends KycAnswers {
  /** `USER_TYPE` */
  readonly type: number
  readonly countryCode: string
  readonly currencyCode: string
  readonly email: string
  readonly phoneCountryCallingCode: string
  readonly phoneNumber: string
  readonly confirmCode: string
  /** The code or token with which the phone number or e-mail address was proved. */
  readonly verification: string | null
  readonly password: string
  readonly confirmPassword: string
  readonly name1: string
  readonly name2: string
  readonly name3: string
  readonly addressByCountry: AddressesByCountry
  readonly idScan: IdScan
  /** A later step's refusal that only the first step can mend, and therefore shows. */
  readonly refusedHandles: ValidatedError | null
}
