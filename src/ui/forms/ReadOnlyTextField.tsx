import MuiTextField from '@mui/material/TextField'
import type { Label } from './TextField'
import { labelOf } from './TextField'

interface Props {
  readonly id?: string
  readonly label: Label
  readonly value: string
}

/** A stored value that is shown among fields, but can't be changed there. */
export const ReadOnlyTextField = ({ id, label, value }: Props) => (
  <MuiTextField
    id={id}
    variant="standard"
    label={labelOf(label)}
    value={value}
    slotProps={{ htmlInput: { readOnly: true } }}
  />
)
