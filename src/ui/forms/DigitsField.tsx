import { TextField, type TextFieldOptions } from './TextField'
import type { FieldProps } from './useForm'

/** Takes digits only, pasted ones too: account numbers, codes. */
export const DigitsField = (props: FieldProps & TextFieldOptions) => (
  <TextField inputMode="numeric" {...props} onChange={(text) => props.onChange(text.replace(/\D/g, ''))} />
)
