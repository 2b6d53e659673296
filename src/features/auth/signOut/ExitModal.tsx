import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { EventsContext } from '../../../core/contexts/contexts'
import { shell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { openingTime } from '../../../ui/layout/theme'
import { useLocation } from '../../../ui/pages/router'
import { canLeaveScreen } from '../../../ui/pages/VisitState'

/** Closes what lies above the page, as the Escape key does. Some dialogs want an answer, or leave with their page. */
const closeTop = () => {
  const top = [...document.querySelectorAll('.MuiModal-root:not(.MuiModal-hidden)')].at(-1)
  if (!top || top.matches('[data-can-close=false]')) return false
  return top.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
}

/** Answers the phone's back button: where there is nothing to go back to, it asks whether to leave the app. */
export default function ExitModal() {
  const events = useContext(EventsContext)
  const [path] = useLocation()
  const goBack = useGoBack()
  const [isOpen, setOpen] = useState(false)
  const isLockScreen = path.includes('/user/session/reactivate')

  const arrivedAt = useRef(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each path is another page
  useLayoutEffect(() => {
    arrivedAt.current = performance.now()
  }, [path])
  /** The user may press Back to leave a step in the moment in which the receipt replaces it. */
  const hasJustCome = () => path.includes('/id/') && performance.now() - arrivedAt.current < openingTime

  const answerBack = useEffectEvent(() => {
    if (!canLeaveScreen() || closeTop() || hasJustCome()) return
    if (path.includes('/dashboard') || isLockScreen) setOpen(true)
    else if (path.includes('/user/sign-in')) shell?.app.minimise()
    else goBack()
  })
  useEffect(() => shell?.app.onBackButton(() => answerBack()), [])

  const leave = () => {
    setOpen(false)
    // The phone may stop a hidden app at any time, so the session ends first.
    events.next({ name: 'user.sign-out.request', reason: 'asked', onUpdate: () => shell?.app.minimise() })
  }
  return (
    <MessageDialog
      open={isOpen}
      titleId="global.Exit_App"
      text={
        <FormattedMessage
          id={isLockScreen ? 'This_Action_Will_Close_The_App' : 'global.This_Action_Will_Log_You_Out'}
        />
      }
      actions={
        <>
          <CancelButton onClick={() => setOpen(false)} />
          <Button variant="contained" onClick={leave}>
            <FormattedMessage id={isLockScreen ? 'global.Close' : 'global.Log_Out'} />
          </Button>
        </>
      }
    />
  )
}
