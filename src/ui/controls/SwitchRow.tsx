import FormControlLabel from '@mui/material/FormControlLabel'
import Switch from '@mui/material/Switch'
import type { ReactNode } from 'react'
import { LabelWithDetail } from './LabelWithDetail'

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
    label={<LabelWithDetail detail={detail} label={label} />}
    sx={{ display: 'flex', width: '100%', justifyContent: 'space-between', gap: 2, m: 0, py: 1 }}
  />
)
