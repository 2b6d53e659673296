import { passwordSchema, passwordWarningSchema } from '../../../ui/forms/passwordRules'
import { passwordWarningsOf } from '../../../ui/forms/passwordWarningsOf'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface NewPassword {
  readonly password: string
  readonly confirmPassword: string
  /** Why the password is weak, although it is accepted. */
  readonly passwordWarnings?: Readonly<Record<string, true>>
}

const schema = j.object<NewPassword>({
  password: passwordSchema.required(),
  confirmPassword: j.any().valid(j.ref('password')),
  passwordWarnings: passwordWarningSchema,
})

export const validateNewPassword = async ({ confirmPassword, password }: NewPassword) => {
  const passwordWarnings = await passwordWarningsOf(password)
  return j.validate({ password, confirmPassword, ...(passwordWarnings && { passwordWarnings }) }, schema)
}
