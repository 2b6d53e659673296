import { TextField, type TextFieldOptions } from '../../../ui/forms/TextField'
import type { FieldProps } from '../../../ui/forms/useForm'
import { vendorCharacters, writtenIn } from './vendorCharacters'

interface Props extends FieldProps, TextFieldOptions {
  readonly name: keyof typeof vendorCharacters
}

/** Converts the text to characters that the billers' system accepts. */
export const VendorTextField = ({ onChange, ...props }: Props) => (
  <TextField
    autoComplete="off"
    {...props}
    onChange={(text) => onChange(writtenIn(vendorCharacters[props.name], text))}
  />
)
