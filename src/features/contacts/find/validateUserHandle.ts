import { handleOf } from '../../../../contract/phoneNumbers'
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

/** Recognises an e-mail address or a mobile number. `callingCode` is that of numbers which name none. */
export const validateUserHandle = (typed: string, callingCode: string): Checked<string> => {
  const kind = typed.includes('@') ? 'email' : 'phone'
  const { error } = j.validate(
    typed.trim() ? { handle: typed, [kind]: typed } : { handle: '' },
    findUserSchema,
  )
  if (error) return { error }
  const handle = handleOf(typed, callingCode)
  return handle ? { error: null, value: handle } : { error: oneKeyError(kind, 'string.pattern.base') }
}
