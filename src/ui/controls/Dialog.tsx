import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useEffect } from 'react'
import { hideKeyboard } from '../../app/device/hideKeyboard'

/** Opens and closes without the keyboard of a field below it, and stays centred in what a keyboard leaves free. */
export function Dialog({ open, ...rest }: DialogProps) {
  useEffect(() => {
    if (!open) return
    void hideKeyboard()
    return () => void hideKeyboard()
  }, [open])
  return <MuiDialog fullWidth maxWidth="xs" {...rest} open={open} />
}
