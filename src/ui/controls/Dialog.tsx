import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useEffect } from 'react'
import { hideKeyboard } from '../../app/device/hideKeyboard'
import { focusFirstField, recoverFocus } from '../pages/focusOnArrival'

/** Opens and closes without the keyboard of a field below it, and stays centred in what a keyboard leaves free. */
export function Dialog({ open, ...rest }: DialogProps) {
  useEffect(() => {
    if (!open) return
    void hideKeyboard()
    return () => void hideKeyboard()
  }, [open])
  const transition = {
    onEntered: focusFirstField,
    // The dialog is still there, and goes with the next frame.
    onExited: () => void requestAnimationFrame(() => recoverFocus()),
  }
  return (
    <MuiDialog
      fullWidth
      maxWidth="xs"
      slotProps={{ transition }}
      {...rest}
      data-can-close={Boolean(rest.onClose)}
      open={open}
    />
  )
}
