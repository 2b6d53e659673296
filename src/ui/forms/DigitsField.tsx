import { TextField, type TextFieldOptions } from './TextField'
import type { FieldProps } from './useForm'

interface Props extends FieldProps, Omit<TextFieldOptions, 'maxLength'> {
  /** One more is not taken. The browser's own limit would cut a pasted "123-45-6789". */
  readonly maxDigits?: number
}

/** Takes digits only, pasted ones too: account numbers, codes. */
export const DigitsField = ({ maxDigits = Number.POSITIVE_INFINITY, ...props }: Props) => (
  <TextField
    inputMode="numeric"
    {...props}
    onChange={(text) => {
      const digits = text.replace(/\D/g, '')
      if (digits.length <= maxDigits) props.onChange(digits)
    }}
  />
)
