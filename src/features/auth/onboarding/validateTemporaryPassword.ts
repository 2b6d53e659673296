import { oneKeyError } from '../../../../contract/ValidatedError'
import { emailSchema, unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import type { Onboarding } from './onboardingInput'

const schema = j.object({
  handle: j.string().trim().required(),
  email: emailSchema.allow(''),
  // Users copy the password from an e-mail, often with the space after it.
  password: unescapedStringSchema.trim().required(),
})

/** Without a token, the user has opened this step by its URL, and must start with the first step. */
export const validateTemporaryPassword = ({ handle, password, token }: Onboarding): Checked<object> => {
  const { error, value } = j.validate<object>({ handle, email: handle, password }, schema)
  const refusal = joinErrors(error, token ? null : oneKeyError('token'))
  return refusal ? { error: refusal } : { error: null, value: { ...value, token } }
}
