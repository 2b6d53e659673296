import { type ComponentType, lazy, Suspense, useContext, useEffect, useEffectEvent, useState } from 'react'
import { EventsContext, UserContext } from '../../../core/contexts/contexts'
import { isPhoneShell } from '../../../core/services/shell'
import { watchIdle } from './watchIdle'

// Loaded right after the sign-in. Who is away is signed out even when it can't be.
const UserIdleDialog = lazy<ComponentType<{ secondsLeft: number | null }>>(() =>
  import('./UserIdleDialog').catch(() => ({ default: () => null })),
)

/** Watches over a signed-in user who has gone: a phone with a PIN or fingerprint is locked, else the session ends. */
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
