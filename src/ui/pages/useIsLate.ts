import { useEffect, useState } from 'react'

/** In ms. After this time, users wonder whether anything is happening, and press again. */
const patience = 8000

/** Whether the user has waited so long that the page must say something. */
export function useIsLate(isWaiting: boolean) {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setLate(true), patience)
    return () => {
      clearTimeout(timer)
      setLate(false)
    }
  }, [isWaiting])
  return isLate
}
