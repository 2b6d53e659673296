import { type ReactNode, useContext, useEffect, useState } from 'react'
import { Router } from 'wouter'
import { CaptureErrorContext } from '../../core/contexts/contexts'
import { recoverFocus } from './focusOnArrival'
import { VisitContext } from './VisitContext'
import { VisitState } from './VisitState'

type Navigate = (to: string, options?: object) => void

/**
 * One stay of the user on a screen, or on a step of a flow. Left is left: what began in here leads nowhere, holds no
 * field and tells nothing once the user has gone on. Give each stay its own `key`.
 */
export function Visit({ children }: { readonly children: ReactNode }) {
  const captureError = useContext(CaptureErrorContext)
  const [visit] = useState(() => new VisitState(captureError))
  useEffect(() => visit.begin(), [visit])
  useEffect(() => {
    let pressed: Element | null = null
    return visit.subscribe(() => {
      // What is disabled during the submit loses the focus, and may be gone afterwards.
      if (visit.isSubmitting) {
        pressed ??= document.activeElement
        return
      }
      const last = pressed
      pressed = null
      requestAnimationFrame(() => visit.isLeft || recoverFocus(last))
    })
  }, [visit])
  const [aroundNav] = useState(() => (navigate: Navigate, ...to: Parameters<Navigate>) => {
    if (!visit.isLeft) navigate(...to)
  })
  return (
    <VisitContext value={visit}>
      <Router aroundNav={aroundNav}>{children}</Router>
    </VisitContext>
  )
}
