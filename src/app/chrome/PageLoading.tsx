import { useContext, useEffect, useState } from 'react'
import { CaptureErrorContext } from '../../core/contexts/contexts'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { recoverFocus } from '../../ui/pages/focusOnArrival'
import { LoadingError } from './LoadingError'
import { PlaceLoading } from './PlaceLoading'

const patience = 10_000
/** In ms. Most pages are there sooner. */
const shortPatience = 200

/**
 * Shown while a page is loading. Its title gets the focus, because the pressed link is gone. If loading takes too long, an
 * error is shown and reported, but the page may still appear.
 */
export function PageLoading({ isPlace }: { readonly isPlace?: boolean }) {
  const captureError = useContext(CaptureErrorContext)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => {
      setLate(true)
      captureError(new Error('Loadable timed out: true'))
    }, patience)
    return () => clearTimeout(timer)
  }, [captureError])
  useEffect(() => {
    const timer = setTimeout(() => recoverFocus(null), shortPatience)
    return () => clearTimeout(timer)
  }, [])
  if (isLate) return <LoadingError />
  return isPlace ? <PlaceLoading /> : <CenteredSpinner />
}
