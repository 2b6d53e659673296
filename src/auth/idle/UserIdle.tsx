import { type ComponentType, lazy, Suspense, useContext, useEffect, useRef, useState } from 'react'
import { EventsContext, UserContext } from '../../app/contexts/contexts'
import { isPhoneShell } from '../../app/services/shell'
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

  const canLock = isPhoneShell && (auth.biometric.active || auth.pin.status)
  const latestCanLock = useRef(canLock)
  useEffect(() => {
    latestCanLock.current = canLock
  })

  useEffect(() => {
    if (!isWatched) return
    const stop = watchIdle({
      target: window,
      onWarning: setSecondsLeft,
      onExpire: () =>
        events.next({ name: latestCanLock.current ? 'user.pin.lock.activate' : 'user.sign-out.request' }),
    })
    return () => {
      stop()
      setSecondsLeft(null)
    }
  }, [events, isWatched])

  return isWatched ? (
    <Suspense>
      <UserIdleDialog secondsLeft={secondsLeft} />
    </Suspense>
  ) : null
}
