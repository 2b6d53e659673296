import { callingCodeIn, readPhoneNumber } from '../../../../contract/phoneNumbers'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { emailSchema, phoneDigitsSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface ForgotPasswordValues {
  readonly method: 'email' | 'phone'
  readonly email: string
  readonly phoneCountryCallingCode: string
  readonly phoneNumber: string
}

const emailRequestSchema = j.object({ email: emailSchema.required() })

const phoneRequestSchema = j.object({
  phoneCountryCallingCode: j.string().min(1).max(4).required(),
  phoneNumber: phoneDigitsSchema.required(),
})

/** Returns the handle in the forms in which the host searches for it. */
export const validateForgotPassword = (values: ForgotPasswordValues): Checked<object> => {
  const { email, method, phoneCountryCallingCode, phoneNumber } = values
  if (method === 'email') {
    const { error, value } = j.validate<{ email: string }>({ email }, emailRequestSchema)
    return error ? { error } : { error: null, value: { ...value, handle: email, method } }
  }
  const typed = { phoneCountryCallingCode, phoneNumber }
  const { error, value } = j.validate<typeof typed>(typed, phoneRequestSchema)
  if (error) return { error }
  const found = readPhoneNumber(phoneNumber, phoneCountryCallingCode)
  // If the number itself names another country than the calling code beside it, no code is sent.
  if (!found || !callingCodeIn(phoneCountryCallingCode).startsWith(found.callingCode)) {
    return { error: oneKeyError('phoneNumber', 'string.pattern.base') }
  }
  const { phone } = found
  return { error: null, value: { ...value, handle: phone, method, phone } }
}
