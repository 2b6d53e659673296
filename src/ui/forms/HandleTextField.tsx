import { PhoneNumberInputGroup } from './PhoneNumberInputGroup'
import { TextField } from './TextField'
import type { FieldProps } from './useForm'

/** How people are known to the wallet. */
export const INPUT_TYPE = { EMAIL: 'EMAIL', PHONE: 'PHONE' } as const
export type InputType = keyof typeof INPUT_TYPE

interface Props {
  readonly type: InputType
  /** The e-mail address, or the mobile number without its calling code. */
  readonly handle: FieldProps
  /** The calling code, which only a mobile number has. */
  readonly prefix: FieldProps
}

export const HandleTextField = ({ handle, prefix, type }: Props) =>
  type === INPUT_TYPE.EMAIL ? (
    <TextField {...handle} label="global.Email_Address" type="email" autoComplete="email" />
  ) : (
    <PhoneNumberInputGroup callingCode={prefix} number={handle} />
  )
