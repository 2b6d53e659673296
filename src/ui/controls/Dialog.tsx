import MuiDialog, { type DialogProps } from '@mui/material/Dialog'

export const Dialog = (props: DialogProps) => <MuiDialog fullWidth maxWidth="xs" {...props} />
