import { useEffect, useState } from 'react'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { LoadingError } from './LoadingError'
import { PlaceLoading } from './PlaceLoading'

const patience = 10_000

/** Stands where a page will appear, and says so when that takes too long; the page may still come. */
export function PageLoading({ isPlace }: { readonly isPlace?: boolean }) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  if (isLate) return <LoadingError />
  return isPlace ? <PlaceLoading /> : <CenteredSpinner />
}
