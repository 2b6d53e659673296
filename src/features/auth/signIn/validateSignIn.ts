import { emailSchema, phoneCharactersSchema } from '../../../ui/forms/fieldSchemas'
import { INPUT_TYPE, type InputType } from '../../../ui/forms/HandleTextField'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface SignInValues {
  readonly type: InputType
  /** The e-mail address, or the mobile number without its calling code. */
  readonly handle: string
  readonly handlePrefix: string
  readonly password: string
}

const emailFields = j.object({
  handle: j.string().trim().required(),
  email: emailSchema.allow(''),
})

const phoneFields = j.object({
  handlePrefix: j.string().min(1).max(4).required(),
  phone: phoneCharactersSchema.allow(''),
  emptyPhone: j.boolean().invalid(true),
})

const passwordSchema = j.object({ password: j.unescapedString().required() })

/** Checks the values, and returns the handle in the form that the host expects: "52-5512345678" for a mobile number. */
export const validateSignIn = (values: SignInValues) => {
  const { handle, handlePrefix, password, type } = values
  const isEmail = type === INPUT_TYPE.EMAIL || handle.includes('@')
  const [schema, fields] = isEmail
    ? [emailFields, { handle, email: handle }]
    : [phoneFields, { handlePrefix, phone: handle, emptyPhone: handle.trim() === '' }]
  const { error } = j.validate({ ...fields, password }, schema.concat(passwordSchema))
  if (error) return { error }
  return { error: null, value: { ...values, handle: isEmail ? handle : `${handlePrefix}-${handle}` } }
}
