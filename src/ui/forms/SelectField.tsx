import MuiTextField from '@mui/material/TextField'
import type { ReactNode } from 'react'
import type { Label } from './TextField'
import { emptyLine, labelOf } from './TextField'
import type { FieldProps } from './useForm'

export interface SelectOption<Value extends string | number = string> {
  readonly value: Value
  readonly label: string
}

interface Props<Value extends string | number> extends Omit<FieldProps<Value | ''>, 'onChange'> {
  readonly onChange: (value: Value) => void
  readonly id?: string
  readonly label: Label
  readonly options: readonly SelectOption<Value>[]
  readonly helperText?: ReactNode
  readonly autoComplete?: string
}

/** The browser's own select. The device draws its list, however long that is. "" means that nothing is chosen yet. */
export function SelectField<Value extends string | number = string>(props: Props<Value>) {
  const { autoComplete, disabled, errorText, helperText, id, label, name, onBlur, onChange, options, value } =
    props
  return (
    <MuiTextField
      select
      {...{ autoComplete, disabled, id, name, onBlur, value }}
      label={labelOf(label)}
      error={Boolean(errorText)}
      helperText={errorText || helperText || emptyLine}
      onChange={(event) => {
        const chosen = options.find((option) => String(option.value) === event.target.value)
        if (chosen) onChange(chosen.value)
      }}
      slotProps={{ select: { native: true }, inputLabel: { shrink: value !== '' } }}
    >
      {value === '' && <option value="" aria-label=" " />}
      {options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.label}
        </option>
      ))}
    </MuiTextField>
  )
}
