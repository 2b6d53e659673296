import MuiTextField, { type TextFieldProps } from '@mui/material/TextField'
import type { ChangeEvent, ReactNode, Ref } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { FieldProps } from './useForm'

export interface TextFieldOptions {
  /** A message id, or an element when the label has values of its own. */
  readonly label: ReactNode
  /** Shown below the field while there is no error. */
  readonly helperText?: ReactNode
  readonly autoComplete?: string
  readonly autoFocus?: boolean
  readonly inputMode?: 'email' | 'numeric' | 'search' | 'tel' | 'text'
  readonly type?: 'email' | 'password' | 'search' | 'tel' | 'text'
  readonly maxLength?: number
  readonly placeholder?: string
  /** Grows with its text. */
  readonly multiline?: boolean
  readonly startAdornment?: ReactNode
  readonly endAdornment?: ReactNode
  readonly onFocus?: () => void
  readonly inputRef?: Ref<HTMLInputElement>
  readonly sx?: TextFieldProps['sx']
}

interface Props extends Omit<FieldProps, 'onChange'>, TextFieldOptions {
  readonly onChange: (value: string, event: ChangeEvent<HTMLInputElement>) => void
}

export const labelOf = (label: ReactNode) =>
  typeof label === 'string' ? <FormattedMessage id={label} /> : label

// Without a text the line stays, so that an error that comes or goes moves nothing under the finger.
export const emptyLine = ' '

export function TextField(props: Props) {
  const {
    endAdornment,
    errorText,
    helperText,
    inputMode,
    label,
    maxLength,
    onChange,
    startAdornment,
    ...rest
  } = props
  const isPlainText = rest.type === undefined || rest.type === 'text'
  return (
    <MuiTextField
      {...rest}
      label={labelOf(label)}
      error={Boolean(errorText)}
      helperText={errorText || helperText || emptyLine}
      onChange={(event) => onChange(event.target.value, event as ChangeEvent<HTMLInputElement>)}
      slotProps={{
        input: { startAdornment, endAdornment },
        htmlInput: {
          inputMode,
          maxLength,
          ...(!isPlainText && { autoCapitalize: 'none', spellCheck: false }),
        },
      }}
    />
  )
}
