import MuiDialog, { type DialogProps } from '@mui/material/Dialog'
import { useContext, useEffect } from 'react'
import { hideKeyboard } from '../../core/device/hideKeyboard'
import { focusFirstField, recoverFocus } from '../pages/focusOnArrival'
import { useIgnoreQuickPresses, useIgnoreQuickTaps } from '../pages/ignoreQuickPresses'
import { useWayBack } from '../pages/useWayBack'
import { VisitContext } from '../pages/VisitContext'
import { WaitingFocus } from './WaitingFocus'

export interface WayOut {
  /**
   * What the phone's Back button does: the same as the dialog's Cancel or its only button. If null, it does nothing.
   */
  readonly onBack: (() => void) | null
  /** A tap beside the dialog and the Escape key do the same. By default, only the buttons close the dialog. */
  readonly closesBeside?: boolean
}

const stay = () => {}

/** A button with `autoFocus` would push the text of a dialog out of a low window. */
const showFromTop = (dialog: HTMLElement) =>
  dialog.querySelector('[role=dialog][aria-describedby]')?.scrollTo(0, 0)

/**
 * Hides the phone's keyboard when it opens and closes, and stays centred above the keyboard of its own fields. While a
 * request is running, the user can't leave it, for at most 30 seconds.
 */
export function Dialog({
  children,
  closesBeside,
  onBack,
  open,
  ...rest
}: Omit<DialogProps, 'onClose'> & WayOut) {
  const visit = useContext(VisitContext)
  useWayBack(open, onBack ?? stay)
  useIgnoreQuickPresses(open)
  useEffect(() => {
    if (!open) return
    void hideKeyboard()
    return () => {
      void hideKeyboard()
      // After a request, `Visit` recovers the focus. Until then, the page has nothing new to say.
      requestAnimationFrame(() => visit.isSubmitting || recoverFocus())
    }
  }, [open, visit])
  return (
    <MuiDialog
      fullWidth
      maxWidth="xs"
      // While the dialog closes, nothing in it can be pressed any more.
      slotProps={{
        paper: { inert: !open },
        transition: { onEnter: showFromTop, onEntered: focusFirstField },
      }}
      // The page gets the focus at once. Chrome would never again hide a page that gets the focus while it is hidden.
      closeAfterTransition={false}
      onClickCapture={useIgnoreQuickTaps(open)}
      {...rest}
      onClose={() => {
        if (open && closesBeside && visit.canLeave()) onBack?.()
      }}
      open={open}
    >
      {children}
      <WaitingFocus />
    </MuiDialog>
  )
}
