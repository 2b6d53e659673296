import { oneKeyError } from '../../../../contract/ValidatedError'
import { emailSchema, unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import { joinErrors } from '../../../ui/forms/validationErrors'
import type { Onboarding } from './onboardingInput'

const schema = j.object({
  handle: j.string().trim().required(),
  email: emailSchema.allow(''),
  // Copied from an e-mail, often with the space behind it.
  password: unescapedStringSchema.trim().required(),
})

/** Without a token this step was opened by its address; only the first one can help. */
export const validateTemporaryPassword = ({ handle, password, token }: Onboarding): Checked<object> => {
  const { error, value } = j.validate<object>({ handle, email: handle, password }, schema)
  const refusal = joinErrors(error, token ? null : oneKeyError('token'))
  return refusal ? { error: refusal } : { error: null, value: { ...value, token } }
}
