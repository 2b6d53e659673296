import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Position } from '../../../../contract/haversineDistance'
import { CaptureErrorContext } from '../../../core/contexts/contexts'
import { shell } from '../../../core/services/shell'
import { requestPosition } from './requestPosition'

/** "failed" can be tried again at once; "denied" needs the phone's settings first. */
type Trouble = 'failed' | 'denied' | 'retrying' | null

const retryDelay = 1000

/**
 * Where places are looked for: around the one that is chosen; else around the user, or `start` until it is known where that
 * is. From then on the user moves it.
 */
export function useSearchCenter(chosen: Position | null, start: Position) {
  const captureError = useContext(CaptureErrorContext)
  const [center, setCenter] = useState(chosen ?? start)
  const [trouble, setTrouble] = useState<Trouble>(null)
  /** Whoever has gone on is neither called back by a late position nor told that there is none. */
  const hasMoved = useRef(false)

  const findUser = async (isFirst = false) => {
    setTrouble(null)
    hasMoved.current = false
    if (shell) {
      const { location } = shell
      const known = await location.permission()
      const permission = isFirst && known === 'notDetermined' ? await location.requestPermission() : known
      // Whoever has just said no needn't hear about it.
      if (isFirst && (known === 'denied' || known === 'restricted')) setTrouble('denied')
      if (permission !== 'granted') return
    }
    requestPosition(
      (position) => !hasMoved.current && setCenter(position),
      () => !hasMoved.current && setTrouble('failed'),
    )
  }

  const begin = useEffectEvent(() => {
    if (!chosen) findUser(true).catch(captureError)
  })
  useEffect(begin, [])

  const retry = useEffectEvent(() => findUser().catch(captureError))
  useEffect(() => {
    if (trouble !== 'retrying') return
    const timer = setTimeout(retry, retryDelay)
    return () => clearTimeout(timer)
  }, [trouble])

  const moveTo = (position: Position) => {
    hasMoved.current = true
    setTrouble(null)
    setCenter(position)
  }
  return { center, findUser: () => void findUser().catch(captureError), moveTo, setTrouble, trouble }
}
