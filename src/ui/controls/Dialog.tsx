import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useContext, useEffect } from 'react'
import { hideKeyboard } from '../../core/device/hideKeyboard'
import { focusFirstField, recoverFocus } from '../pages/focusOnArrival'
import { useWayBack } from '../pages/useWayBack'
import { VisitContext } from '../pages/VisitContext'

export interface WayOut {
  /** What the phone's Back button does: the same as the dialog's Cancel, or as the only button of a notice. Null: nothing. */
  readonly onBack: (() => void) | null
  /** A touch beside the dialog and the Escape key do so too. Otherwise only the buttons close the dialog. */
  readonly closesBeside?: boolean
}

const stay = () => {}

/**
 * Opens and closes without the keyboard of a field below it, and stays centred in what a keyboard leaves free. What it
 * has sent holds it until the answer, for half a minute at most.
 */
export function Dialog({ closesBeside, onBack, open, ...rest }: Omit<DialogProps, 'onClose'> & WayOut) {
  const visit = useContext(VisitContext)
  useWayBack(open, onBack ?? stay)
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
      onClose={() => {
        if (open && closesBeside && visit.canLeave()) onBack?.()
      }}
      open={open}
    />
  )
}
