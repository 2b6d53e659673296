import MuiTextField from '@mui/material/TextField'
import type { Label } from './TextField'
import { labelOf } from './TextField'

/** A stored value that is shown among fields, but can't be changed there. */
export const ReadOnlyTextField = ({ label, value }: { readonly label: Label; readonly value: string }) => (
  <MuiTextField
    variant="standard"
    label={labelOf(label)}
    value={value}
    slotProps={{ htmlInput: { readOnly: true } }}
  />
)
