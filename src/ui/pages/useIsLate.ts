import { useEffect, useState } from 'react'

/** In ms: from then on people wonder whether anything happens, and press again. */
const patience = 8000

/** Whether someone has been waiting for so long that they must be told. */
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
