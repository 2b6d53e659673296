import { type ReactNode, useContext, useEffect, useState } from 'react'
import { Router } from 'wouter'
import { CaptureErrorContext } from '../../core/contexts/contexts'
import { WaitingFocus } from '../controls/WaitingFocus'
import { recoverFocus } from './focusOnArrival'
import { ignoreQuickKeys } from './ignoreQuickPresses'
import { VisitContext } from './VisitContext'
import { VisitState } from './VisitState'

type Navigate = (to: string, options?: object) => void

/**
 * One visit of the user to a screen, or to a step of a flow. Once the user has left, a call from this visit can't
 * navigate, disable a field or show a message any more. Give each visit its own `key`.
 */
export function Visit({ children }: { readonly children: ReactNode }) {
  const captureError = useContext(CaptureErrorContext)
  const [visit] = useState(() => new VisitState(captureError))
  useEffect(() => visit.begin(), [visit])
  useEffect(() => {
    let pressed: Element | null = null
    return visit.subscribe(() => {
      // A submit disables the pressed button, which then loses the focus. Afterwards the button may be gone.
      if (visit.isSubmitting) {
        pressed ??= document.activeElement
        return
      }
      const last = pressed
      pressed = null
      // The second of two quick presses must not answer a refusal that nobody has read.
      ignoreQuickKeys()
      requestAnimationFrame(() => visit.isLeft || recoverFocus(last))
    })
  }, [visit])
  const [aroundNav] = useState(() => (navigate: Navigate, ...to: Parameters<Navigate>) => {
    if (!visit.isLeft) navigate(...to)
  })
  return (
    <VisitContext value={visit}>
      <Router aroundNav={aroundNav}>{children}</Router>
      <WaitingFocus />
    </VisitContext>
  )
}
