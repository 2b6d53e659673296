import Checkbox from '@mui/material/Checkbox'
import FormControl from '@mui/material/FormControl'
import FormControlLabel from '@mui/material/FormControlLabel'
import FormHelperText from '@mui/material/FormHelperText'
import { useId } from 'react'
import type { Label } from './TextField'
import { labelOf } from './TextField'
import type { FieldProps } from './useForm'

export function CheckboxField(props: FieldProps<boolean> & { readonly label: Label }) {
  const { disabled, errorText, label, name, onBlur, onChange, value } = props
  const errorId = useId()
  return (
    <FormControl disabled={disabled} error={Boolean(errorText)} fullWidth>
      <FormControlLabel
        control={
          <Checkbox
            checked={value}
            name={name}
            onBlur={onBlur}
            onChange={(_, isChecked) => onChange(isChecked)}
            slotProps={{
              input: {
                'aria-describedby': errorText ? errorId : undefined,
                'aria-invalid': errorText ? true : undefined,
              },
            }}
          />
        }
        label={labelOf(label)}
      />
      {errorText && <FormHelperText id={errorId}>{errorText}</FormHelperText>}
    </FormControl>
  )
}
