import { unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { passwordSchema, passwordWarningSchema } from '../../../ui/forms/passwordRules'
import { passwordWarningsOf } from '../../../ui/forms/passwordWarningsOf'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

interface PasswordChange {
  readonly oldPassword: string
  readonly newPassword: string
  readonly confirmNewPassword: string
}

const changePasswordSchema = j.object({
  oldPassword: unescapedStringSchema.required(),
  newPassword: passwordSchema.required().invalid(j.ref('oldPassword')),
  confirmNewPassword: j.any().valid(j.ref('newPassword')),
  zxcvbn: passwordWarningSchema,
})

/** The host also gets the warnings about a weak password. In this call they have the name `zxcvbn`. */
export const validateChangePassword = async (values: PasswordChange) => {
  const zxcvbn = await passwordWarningsOf(values.newPassword)
  return j.validate<PasswordChange>(zxcvbn ? { ...values, zxcvbn } : values, changePasswordSchema)
}
