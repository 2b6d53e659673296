import { emailSchema, nonEmptyStringSchema, phoneDigitsSchema } from '../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../ui/forms/schemaValidator'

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

/** Recognises an e-mail address or a mobile number, and gives it cleaned: in lower case, or its digits alone. */
export const validateUserHandle = (typed: string): Checked<string> => {
  const kind = typed.includes('@') ? 'email' : 'phone'
  const { error, value } = j.validate(
    typed.trim() ? { handle: typed, [kind]: typed } : { handle: '' },
    findUserSchema,
  )
  return error ? { error } : { error: null, value: value[kind] ?? '' }
}
