import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useContext, useEffect } from 'react'
import { hideKeyboard } from '../../core/device/hideKeyboard'
import { focusFirstField, recoverFocus } from '../pages/focusOnArrival'
import { VisitContext } from '../pages/VisitContext'

/**
 * Opens and closes without the keyboard of a field below it, and stays centred in what a keyboard leaves free. What it
 * has sent holds it until the answer, for half a minute at most.
 */
export function Dialog({ onClose, open, ...rest }: DialogProps) {
  const visit = useContext(VisitContext)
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
      // It was answered: on its way out nothing in it can be pressed any more.
      slotProps={{ paper: { inert: !open }, transition }}
      {...rest}
      data-can-close={Boolean(onClose)}
      onClose={(...event) => {
        if (open && visit.canLeave()) onClose?.(...event)
      }}
      open={open}
    />
  )
}
