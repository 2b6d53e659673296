import FilledInput, { type FilledInputProps } from '@mui/material/FilledInput'
import FormControl, { type FormControlProps } from '@mui/material/FormControl'
import FormHelperText from '@mui/material/FormHelperText'
import InputLabel from '@mui/material/InputLabel'
import { type ReactNode, useId } from 'react'

export interface InputFieldProps extends Omit<FilledInputProps, 'sx'> {
  readonly helperText?: ReactNode
  readonly label?: ReactNode
  readonly sx?: FormControlProps['sx']
}

/** The look of all text fields. MUI's `TextField` would add its selects and menus to the code of the sign-in page. */
export function InputField(props: InputFieldProps) {
  const { 'aria-describedby': about, disabled, error, helperText, label, sx, ...input } = props
  const ownId = useId()
  const { id = ownId } = input
  const helperId = `${id}text`
  return (
    <FormControl disabled={disabled} error={error} fullWidth sx={sx} variant="filled">
      <InputLabel htmlFor={id}>{label}</InputLabel>
      <FilledInput
        aria-describedby={[helperText && helperId, about].filter(Boolean).join(' ') || undefined}
        {...input}
        id={id}
      />
      {helperText && <FormHelperText id={helperId}>{helperText}</FormHelperText>}
    </FormControl>
  )
}
