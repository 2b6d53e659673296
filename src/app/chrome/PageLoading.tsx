import { useEffect, useState } from 'react'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { LoadingError } from './LoadingError'
import { PlaceLoading } from './PlaceLoading'

const patience = 10_000

/** Shown while a page is loading. If that takes too long, an error is shown, but the page may still appear. */
export function PageLoading({ isPlace }: { readonly isPlace?: boolean }) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  if (isLate) return <LoadingError />
  return isPlace ? <PlaceLoading /> : <CenteredSpinner />
}
