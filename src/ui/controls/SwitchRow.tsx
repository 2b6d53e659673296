import FormControlLabel from '@mui/material/FormControlLabel'
import Switch from '@mui/material/Switch'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'

interface Props {
  readonly checked: boolean
  readonly disabled?: boolean
  readonly label: ReactNode
  /** The second line. */
  readonly detail?: ReactNode
  readonly onChange: (isOn: boolean) => void
}

/** A setting that takes effect at once. */
export const SwitchRow = ({ checked, detail, disabled, label, onChange }: Props) => (
  <FormControlLabel
    checked={checked}
    disabled={disabled}
    control={<Switch />}
    labelPlacement="start"
    onChange={(_, isOn) => onChange(isOn)}
    label={
      <>
        {label}
        {detail && (
          <Typography color="textSecondary" component="span" sx={{ display: 'block' }} variant="body2">
            {detail}
          </Typography>
        )}
      </>
    }
    sx={{ display: 'flex', width: '100%', justifyContent: 'space-between', gap: 2, m: 0, py: 1 }}
  />
)
