/*
 * Checks that each error which the listed validators give for bad input has a text to show. The
 * message ids are read from the JSON files once, while the module loads. For each form,
 * `refusalsOf` then spoils one field at a time, runs the validator and gathers the error details.
 * The test turns these into message id suffixes, and `textIdsOf` names the ids that could hold the
 * text.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { ValidatedError } from '../../contract/ValidatedError'
import { signedOutUser } from '../core/graphql/signedOutUser'
import {
  type ForgotPasswordValues,
  validateForgotPassword,
} from '../features/auth/forgotPassword/validateForgotPassword'
import { validateIdentity } from '../features/auth/onboarding/validateIdentity'
import { validateLast4SSN } from '../features/auth/onboarding/validateLast4SSN'
import { validateTemporaryPassword } from '../features/auth/onboarding/validateTemporaryPassword'
import { validateCode } from '../features/auth/phoneCode/validateCode'
import { type NewPin, validatePinConfirm } from '../features/auth/pin/validatePinConfirm'
import { validateNewPassword } from '../features/auth/resetPassword/validateNewPassword'
import { validateChangePassword } from '../features/auth/security/validateChangePassword'
import { type SignInValues, validateSignIn } from '../features/auth/signIn/validateSignIn'
import { newSignUpRecord } from '../features/auth/signUp/newSignUpRecord'
import { validateCredentials } from '../features/auth/signUp/validateCredentials'
import { validateSignUp } from '../features/auth/signUp/validateSignUp'
import { validateUserHandle } from '../features/contacts/find/validateUserHandle'
import { validateInviteHandle } from '../features/contacts/invitations/validateInviteHandle'
import type { IdCardInput } from '../features/identity/documents/useIdCardUpload'
import { validateDocumentImage } from '../features/identity/documents/validateDocumentImage'
import { validateIdCard } from '../features/identity/documents/validateIdCard'
import { validateSendMoney } from '../features/money/sendMoney/validateSendMoney'
import { messageIdSuffix } from '../ui/forms/validationErrors'

/**
 * The closing slash matters here and in `${part}/`: without it, a relative URL would replace the
 * last folder instead of going into it.
 */
const texts = new URL('../locale/messages/texts/', import.meta.url)
/**
 * Only the top-level keys of each file count. An id is found as soon as one file in either folder
 * has it.
 */
const ids = new Set(
  ['start', 'app'].flatMap((part) =>
    readdirSync(new URL(`${part}/`, texts)).flatMap((file) =>
      Object.keys(JSON.parse(readFileSync(new URL(`${part}/${file}`, texts), 'utf8'))),
    ),
  ),
)

/** What users leave empty, mistype or paste. */
const typed = ['', ' ', '<script>', 'x', 'é', '7', '12345678', 'aaaaaaaa1', 'x'.repeat(150), '9'.repeat(30)]

/**
 * A form is a valid or nearly empty starting point plus the check that judges it. `name` is also
 * the middle part of the message ids, so it decides where a text is looked up, and several entries
 * may share it.
 */
interface Form {
  readonly name: string
  /** The fields that users type into. `validate` adds the rest. */
  readonly values: Readonly<Record<string, string>>
  // Each check has values of its own.
  readonly validate: (values: never) => unknown
}

/**
 * The two agree, so replacing either one alone hands the validator two different passwords.
 */
const newPassword = { password: 'harbor-9-lamp', confirmPassword: 'harbor-9-lamp' }
const person = { name1: 'Ana', name2: '', name3: 'Vega' }

/**
 * Builds one sign-up form per country, since the record that the validator gets starts from
 * `newSignUpRecord(countryCode)`.
 */
const signUpIn = (countryCode: string): Form => ({
  name: 'sign-up',
  values: {
    ...newPassword,
    ...person,
    email: 'ana@example.com',
    phoneCountryCallingCode: '1',
    phoneNumber: '2105550101',
    dateOfBirth: '',
    cityOfBirth: '',
    motherMaidenName: '',
    employerName: '',
    ssn: '',
  },
  // The spread order lets the typed fields win over those of the new record; whatever is not typed
  // keeps the record's value.
  validate: (values: object) =>
    validateSignUp({ ...newSignUpRecord(countryCode), ...values }, { edition: {}, skipKYC: false }),
})

/**
 * Each key in `values` gets replaced by every typed sample. Whatever a check needs but users don't
 * type is therefore added inside `validate`, where it stays fixed.
 */
const forms: readonly Form[] = [
  {
    name: 'sign-in',
    values: { handle: 'ana@example.com', password: 'x' },
    // `type` stands outside `values` so that it is never overwritten with a typed sample. The next
    // entry runs the same validator for a phone number.
    validate: (values: SignInValues) => validateSignIn({ ...values, type: 'EMAIL' }),
  },
  {
    name: 'sign-in',
    values: { handle: '2105550101', handlePrefix: '1', password: 'x' },
    validate: (values: SignInValues) => validateSignIn({ ...values, type: 'PHONE' }),
  },
  {
    name: 'forgot-password',
    values: { email: '' },
    validate: (values: ForgotPasswordValues) => validateForgotPassword({ ...values, method: 'email' }),
  },
  {
    name: 'forgot-password',
    values: { phoneCountryCallingCode: '1', phoneNumber: '' },
    validate: (values: ForgotPasswordValues) => validateForgotPassword({ ...values, method: 'phone' }),
  },
  { name: 'reset-password', values: newPassword, validate: validateNewPassword },
  { name: 'reset-password', values: { code: '' }, validate: validateCode },
  {
    name: 'change-password',
    values: { oldPassword: 'x', newPassword: '', confirmNewPassword: '' },
    validate: validateChangePassword,
  },
  { name: 'onboarding.access', values: { ...person, dateOfBirth: '' }, validate: validateIdentity },
  {
    name: 'onboarding.sign-in',
    values: { handle: 'ana@example.com', password: 'x', token: '' },
    validate: validateTemporaryPassword,
  },
  { name: 'onboarding.verify-ssn', values: { last4SSN: '' }, validate: validateLast4SSN },
  {
    name: 'user.pin.confirm',
    values: { confirmPin: '' },
    // None of the typed samples equals '1234', so each try is a confirmation that differs from the
    // PIN.
    validate: ({ confirmPin }: NewPin) => validatePinConfirm({ pin: '1234', confirmPin }),
  },
  {
    name: 'find-user',
    values: { handle: '' },
    validate: ({ handle }: { handle: string }) => validateUserHandle(handle, signedOutUser('US')),
  },
  { name: 'sign-in', values: { email: '' }, validate: validateInviteHandle },
  {
    name: 'sign-up',
    values: {
      countryCode: 'US',
      currencyCode: 'USD',
      email: '',
      phoneCountryCallingCode: '1',
      phoneNumber: '',
    },
    validate: validateCredentials,
  },
  ...['US', 'MX', 'PH', 'CA', 'GB', 'AR', 'MT'].map(signUpIn),
  {
    name: 'document.createPhotoIdCard',
    values: {
      documentNumber: '',
      documentExpirationDate: '',
      documentIssueDate: '',
      documentCountryIssuer: '',
      frontImage: '',
      backImage: '',
    },
    validate: (values: Omit<IdCardInput, 'typeOfDocument'>) =>
      validateIdCard({ ...values, typeOfDocument: '' }, 'PH'),
  },
  { name: 'document.createSignature', values: { image: '' }, validate: validateDocumentImage },
  { name: 'document.createVerificationPhoto', values: { image: '' }, validate: validateDocumentImage },
  {
    name: 'wallet.send-money',
    values: { message: '' },
    // The amount follows the message, so a single typed field tries two amounts: the empty message
    // goes with 0, and the other nine samples, even the single space, go with 0.001.
    validate: ({ message }: { message: string }) =>
      validateSendMoney({
        amount: message ? 0.001 : 0,
        message,
        currencyCode: 'USD',
        fromUserId: 1,
        toUserId: 2,
        toUserHandle: 'a@b',
      }),
  },
]

/**
 * Changes one field per try and leaves the others at their starting values. The ten samples make
 * 20 tries for a form with two fields. The result may hold the same refusal many times.
 */
const refusalsOf = async ({ validate, values }: Form) => {
  const tries = Object.keys(values).flatMap((field) => typed.map((value) => ({ ...values, [field]: value })))
  // `Promise.all` takes plain values as well as promises, so validators may answer either way.
  const answers = await Promise.all(tries.map((changed) => validate(changed as never)))
  // A try that passes has a null error and adds nothing to the list.
  return answers.flatMap((answer) => (answer as { error: ValidatedError | null }).error?.details ?? [])
}

/** The message ids that the client tries for an error, as `useErrorText` and the address form do. */
const textIdsOf = (form: string, suffix: string) => {
  // Address errors drop the form's name: `address.city` gives `default.city`, and
  // `kyc.permanentAddress.city` gives `default.permanentCity`. For any other suffix `exec` returns
  // null, the empty array stands in, and `kyc` is undefined.
  const [, kyc, field = ''] = /^(kyc\.permanentAddress|address)\.(.+)/.exec(suffix) ?? []
  // The form's own text comes first and the shared one second; either is enough for the test.
  if (!kyc) return [`${form}.${suffix}`, `default.${suffix}`]
  return [
    `default.${kyc === 'address' ? field : `permanent${field.charAt(0).toUpperCase()}${field.slice(1)}`}`,
  ]
}

// `$name` and `$values` are filled in from each form, which tells apart the entries that share a
// name.
test.each(forms)('the form $name has a text for every error in $values', async (form) => {
  const refusals = await refusalsOf(form)
  // Without this, a form whose samples bring up no error at all would pass with nothing checked.
  expect(refusals.length).toBeGreaterThan(0)
  const wordless = refusals
    .map(messageIdSuffix)
    .filter((suffix) => !textIdsOf(form.name, suffix).some((id) => ids.has(`global.validation.${id}`)))
  // Comparing with an empty list makes a failure print the suffixes that lack a text, each once.
  expect([...new Set(wordless)]).toEqual([])
})
