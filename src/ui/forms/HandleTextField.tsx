import { PhoneNumberInputGroup } from './PhoneNumberInputGroup'
import { TextField } from './TextField'
import type { FieldProps } from './useForm'

/** Users are known by an e-mail address or a phone number. */
export const INPUT_TYPE = { EMAIL: 'EMAIL', PHONE: 'PHONE' } as const
export type InputType = keyof typeof INPUT_TYPE

interface Props {
  readonly type: InputType
  /** The e-mail address, or the mobile number without its calling code. */
  readonly handle: FieldProps
  /** The calling code. Only used for a mobile number. */
  readonly prefix: FieldProps
}

export const HandleTextField = ({ handle, prefix, type }: Props) =>
  type === INPUT_TYPE.EMAIL ? (
    <TextField {...handle} label="global.Email_Address" type="email" autoComplete="email" />
  ) : (
    <PhoneNumberInputGroup callingCode={prefix} number={handle} />
  )
