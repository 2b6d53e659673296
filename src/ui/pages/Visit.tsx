import { type ReactNode, useContext, useEffect, useState } from 'react'
import { Router } from 'wouter'
import { CaptureErrorContext } from '../../app/contexts/contexts'
import { SubmittingContext } from '../forms/SubmittingContext'
import { SubmittingFlag } from '../forms/SubmittingFlag'
import { recoverFocus } from './focusOnArrival'

type Navigate = (to: string, options?: object) => void

/**
 * One stay of the user on a screen, or on a step of a flow. Left is left: what began in here leads nowhere, holds no
 * field and tells nothing once the user has gone on. Give each stay its own `key`.
 */
export function Visit({ children }: { readonly children: ReactNode }) {
  const captureError = useContext(CaptureErrorContext)
  const [flag] = useState(() => new SubmittingFlag(captureError))
  useEffect(() => flag.beginVisit(), [flag])
  useEffect(() => {
    let pressed: Element | null = null
    return flag.subscribe(() => {
      // What is disabled during the submit loses the focus, and may be gone afterwards.
      if (flag.get()) pressed = document.activeElement
      else requestAnimationFrame(() => flag.isLeft || recoverFocus(pressed))
    })
  }, [flag])
  const [aroundNav] = useState(() => (navigate: Navigate, ...to: Parameters<Navigate>) => {
    if (!flag.isLeft) navigate(...to)
  })
  return (
    <SubmittingContext value={flag}>
      <Router aroundNav={aroundNav}>{children}</Router>
    </SubmittingContext>
  )
}
