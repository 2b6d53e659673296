/*
 * Turns the record of a sign-up into the request that creates the user, or into the errors to
 * show. The schema depends on the country, on the edition and on whether KYC is left out. Password
 * warnings are worked out first, since that is asynchronous, and then checked like a field. The
 * phone number is checked separately, and its result supplies two more fields of the request.
 */
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { emptyAddress } from '../../../ui/addresses/addressFields'
import { addressSchemasByCountry } from '../../../ui/addresses/addressSchemas'
import { emailSchema, userNameSchema } from '../../../ui/forms/fieldSchemas'
import { passwordSchema, passwordWarningSchema } from '../../../ui/forms/passwordRules'
import { passwordWarningsOf } from '../../../ui/forms/passwordWarningsOf'
import { validatePhoneNumber } from '../../../ui/forms/phoneNumbers'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import { kycRequestOf } from '../../identity/kyc/kycRequestOf'
import { kycSchemaOf } from '../../identity/kyc/kycSchema'
import type { SignUpRecord } from './SignUpRecord'

/** The user's part of the input of the mutation `SignUp`. */
export interface SignUpRequest
  extends Pick<
    SignUpRecord,
    | 'confirmPassword'
    | 'countryCode'
    | 'currencyCode'
    | 'email'
    | 'name1'
    | 'name2'
    | 'name3'
    | 'password'
    | 'phoneCountryCallingCode'
    | 'phoneNumber'
    | 'type'
    | 'verification'
  > {
  /**
   * Comes from the phone check and is sent in addition to `phoneNumber`, which stays as the user
   * entered it.
   */
  readonly phone: string
  readonly phoneCountryCode: string
  readonly address: object
  /**
   * Undefined when the KYC answers are left out.
   */
  readonly kyc?: object
}

interface Options {
  readonly edition: Pick<EditionMetadata, 'hasPartnerCountries'>
  readonly skipKYC: boolean
}

/** Checks everything that the user has entered. `skipKYC` leaves out the KYC answers, which come in a later step. */
export const validateSignUp = async (
  record: SignUpRecord,
  { edition, skipKYC }: Options,
): Promise<Checked<SignUpRequest>> => {
  const { countryCode, password } = record
  // The address follows the rules of the country of residence, or just has to be an object if that
  // country has none. `name2` is the only name that may be empty, and `confirmPassword` must equal
  // `password`.
  const schema = j.object<SignUpRequest & { passwordWarnings?: object }>({
    address: addressSchemasByCountry[countryCode] ?? j.object(),
    confirmPassword: j.any().valid(j.ref('password')),
    countryCode: j.string().required(),
    currencyCode: j.string().required(),
    email: emailSchema.required(),
    kyc: skipKYC ? j.any() : kycSchemaOf(countryCode, record, edition),
    name1: userNameSchema.required(),
    name2: userNameSchema.allow(''),
    name3: userNameSchema.required(),
    password: passwordSchema.required(),
    passwordWarnings: passwordWarningSchema,
    phoneCountryCallingCode: j.any(),
    phoneNumber: j.any(),
    type: j.number().required(),
    verification: j.any(),
  })
  // An empty password skips the call and adds no warnings below; `required` already reports it.
  const passwordWarnings = password && (await passwordWarningsOf(password))
  const checked = j.validate<SignUpRequest & { passwordWarnings?: object }>(
    {
      address: { ...(record.addressByCountry[countryCode] ?? emptyAddress), countryCode },
      confirmPassword: record.confirmPassword,
      countryCode,
      currencyCode: record.currencyCode,
      email: record.email,
      kyc: skipKYC ? undefined : { ...kycRequestOf(record), queryID: record.idScan.queryID },
      name1: record.name1,
      name2: record.name2,
      name3: record.name3,
      password,
      ...(passwordWarnings && { passwordWarnings }),
      phoneCountryCallingCode: record.phoneCountryCallingCode,
      phoneNumber: record.phoneNumber,
      type: record.type,
      verification: record.verification,
    },
    schema,
  )
  const phone = validatePhoneNumber({
    callingCode: record.phoneCountryCallingCode,
    number: record.phoneNumber,
  })
  // Comes before the check of the other errors, so that a wrong number and a wrong name, for
  // example, are reported in one go.
  if (phone.error) return { error: joinErrors(checked.error, phone.error) ?? phone.error }
  if (checked.error) return checked
  // The warnings were added only to be validated. They are not part of `SignUpRequest` and must
  // not reach the mutation.
  const { passwordWarnings: _, ...request } = checked.value
  // This country belongs to the phone number and may differ from the country of residence, so it
  // gets a name of its own.
  const { countryCode: phoneCountryCode, phone: digits } = phone.value
  return { error: null, value: { ...request, phone: digits, phoneCountryCode } }
}
