import MuiTextField from '@mui/material/TextField'
import type { Label } from './TextField'
import { labelOf } from './TextField'

/** A stored detail that stands among fields and can't be changed there. */
export const ReadOnlyTextField = ({ label, value }: { readonly label: Label; readonly value: string }) => (
  <MuiTextField
    variant="standard"
    label={labelOf(label)}
    value={value}
    slotProps={{ htmlInput: { readOnly: true } }}
  />
)
