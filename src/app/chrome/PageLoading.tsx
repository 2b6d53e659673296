import { useContext, useEffect, useState } from 'react'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { CaptureErrorContext } from '../contexts/contexts'
import { LoadingError } from './LoadingError'

const patience = 10_000

/** Stands where a page will appear, and says so when that takes too long; the page may still come. */
export function PageLoading() {
  const captureError = useContext(CaptureErrorContext)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => {
      setLate(true)
      captureError(new Error(`The page did not load within ${patience} ms.`))
    }, patience)
    return () => clearTimeout(timer)
  }, [captureError])
  return isLate ? <LoadingError /> : <CenteredSpinner />
}
