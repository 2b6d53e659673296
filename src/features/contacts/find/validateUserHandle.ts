import { handlesMeant, type NumberReader } from '../../../../contract/phoneNumbers'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { emailSchema, nonEmptyStringSchema, phoneDigitsSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'

interface UserHandle {
  readonly handle: string
  readonly email?: string
  readonly phone?: string
}

const findUserSchema = j.object<UserHandle>({
  handle: nonEmptyStringSchema.required(),
  email: emailSchema,
  phone: phoneDigitsSchema,
})

/**
 * Returns the e-mail address or mobile number that the user means. If the number may be from two countries, the error
 * asks for the calling code.
 */
export const validateUserHandle = (typed: string, reader: NumberReader): Checked<string> => {
  const kind = typed.includes('@') ? 'email' : 'phone'
  const { error } = j.validate(
    typed.trim() ? { handle: typed, [kind]: typed } : { handle: '' },
    findUserSchema,
  )
  if (error) return { error }
  const [handle, other] = handlesMeant(typed, reader)
  if (!handle) return { error: oneKeyError(kind, 'string.pattern.base') }
  return other ? { error: oneKeyError(kind, 'any.ambiguous') } : { error: null, value: handle }
}
