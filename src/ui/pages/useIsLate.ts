import { useEffect, useState } from 'react'

/** In ms. After this time, users wonder whether anything is happening, and press again. */
const patience = 8000

/** Whether `isWaiting` has been true for `time` ms. By default, this is so long that the page must say something. */
export function useIsLate(isWaiting: boolean, time = patience, restarts = 0) {
  const [isLate, setLate] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each restart begins the time again
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setLate(true), time)
    return () => {
      clearTimeout(timer)
      setLate(false)
    }
  }, [isWaiting, time, restarts])
  return isLate
}
