import FormControlLabel from '@mui/material/FormControlLabel'
import Switch from '@mui/material/Switch'
import type { ReactNode } from 'react'
import { LabelWithDetail } from './LabelWithDetail'

interface Props {
  readonly checked: boolean
  readonly disabled?: boolean
  /** A change is being saved. The switch keeps the focus, and moves when the change is done. */
  readonly isBusy?: boolean
  readonly label: ReactNode
  /** Shown on a second line. */
  readonly detail?: ReactNode
  readonly onChange: (isOn: boolean) => void
}

/** A setting that changes at once, without a Save button. */
export const SwitchRow = ({ checked, detail, disabled, isBusy = false, label, onChange }: Props) => (
  <FormControlLabel
    checked={checked}
    disabled={disabled}
    control={<Switch aria-busy={isBusy} sx={{ opacity: isBusy ? 0.5 : 1 }} />}
    labelPlacement="start"
    onChange={(_, isOn) => onChange(isOn)}
    label={<LabelWithDetail detail={detail} label={label} />}
    sx={{ display: 'flex', width: '100%', justifyContent: 'space-between', gap: 2, m: 0, py: 1 }}
  />
)
