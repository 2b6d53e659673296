import type { ChangeEvent, ClipboardEvent, ReactNode, Ref } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { OutlinedField, type OutlinedFieldProps } from './OutlinedField'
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
  readonly onPaste?: (event: ClipboardEvent) => void
  readonly inputRef?: Ref<HTMLInputElement>
  readonly sx?: OutlinedFieldProps['sx']
}

interface Props extends Omit<FieldProps, 'onChange'>, TextFieldOptions {
  readonly onChange: (value: string, event: ChangeEvent<HTMLInputElement>) => void
}

export const labelOf = (label: ReactNode) =>
  typeof label === 'string' ? <FormattedMessage id={label} /> : label

// Without a text the line stays, so that an error that comes or goes moves nothing under the finger.
export const emptyLine = ' '

export function TextField({ errorText, helperText, inputMode, label, maxLength, onChange, ...rest }: Props) {
  const isPlainText = rest.type === undefined || rest.type === 'text'
  return (
    <OutlinedField
      {...rest}
      label={labelOf(label)}
      error={Boolean(errorText)}
      helperText={errorText || helperText || emptyLine}
      onChange={(event) => onChange(event.target.value, event as ChangeEvent<HTMLInputElement>)}
      inputProps={{
        inputMode,
        maxLength,
        ...(!isPlainText && { autoCapitalize: 'none', spellCheck: false }),
      }}
    />
  )
}
