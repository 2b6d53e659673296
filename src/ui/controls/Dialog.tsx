import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useEffect } from 'react'
import { shell } from '../../app/services/shell'

/** Opens and closes without the keyboard of a field below it, and stays centred in what a keyboard leaves free. */
export function Dialog({ open, ...rest }: DialogProps) {
  useEffect(() => {
    if (!open) return
    shell?.keyboard.hide()
    return () => shell?.keyboard.hide()
  }, [open])
  return <MuiDialog fullWidth maxWidth="xs" {...rest} open={open} />
}
