import { lazy, Suspense, useContext, useEffect, useEffectEvent, useState } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { isPhoneShell } from '../../../core/services/shell'
import { watchIdle } from './watchIdle'

// Loaded right after the sign-in. Until it has loaded, an idle user is signed out without a warning.
const UserIdleDialog = lazy(() => importWithRetry(() => import('./UserIdleDialog')))

/** Ends the session of an idle user. A phone with a PIN or biometric sign-in is locked instead. */
export function UserIdle() {
  const events = useContext(EventsContext)
  const { auth, id } = useContext(UserContext)
  const [secondsLeft, setSecondsLeft] = useState<number | null>(null)
  const isWatched = id !== 0 && !auth.locked

  const endSession = useEffectEvent(() => {
    const canLock = isPhoneShell && (auth.biometric.active || auth.pin.status)
    events.next(
      canLock ? { name: 'user.pin.lock.activate' } : { name: 'user.sign-out.request', reason: 'asked' },
    )
  })

  useEffect(() => {
    if (!isWatched) return
    const stop = watchIdle({
      target: window,
      onWarning: setSecondsLeft,
      onExpire: () => endSession(),
    })
    return () => {
      stop()
      setSecondsLeft(null)
    }
  }, [isWatched])

  return isWatched ? (
    <Suspense>
      <UserIdleDialog secondsLeft={secondsLeft} />
    </Suspense>
  ) : null
}
