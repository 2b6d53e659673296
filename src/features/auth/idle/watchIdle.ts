import { idleTime } from '../../../../contract/idleTime'
import { browserStorage } from '../../../core/services/browserStorage'
import { shell } from '../../../core/services/shell'

const warningTime = 30_000

/** Each tab writes the time here when it is used. A new value tells the other tabs that the user is not idle. */
const storageKey = 'last.activity'

/**
 * Only events at the end of a press. If the warning closed earlier, the rest of the press would go to the page behind it,
 * and could send money. `scroll` is not one of them, because a chat scrolls by itself when a message arrives. `mouseup`
 * is the end of dragging a scroll bar.
 */
const activityEvents = [
  'change',
  'click',
  'dblclick',
  'keyup',
  'mouseup',
  'resize',
  'touchend',
  'wheel',
] as const

interface Options {
  /** The object that gets all events of the page: the window. */
  readonly target: EventTarget
  /** Called once a second with the seconds that are left, and with null when the user is active again. */
  readonly onWarning: (secondsLeft: number | null) => void
  /** Called once, after the watch has ended. */
  readonly onExpire: () => void
}

/**
 * Reports when the user hasn't touched any tab for ten minutes, after a warning of half a minute. Compares clocks
 * instead of counting ticks, because a sleeping device has no ticks.
 */
export const watchIdle = ({ onExpire, onWarning, target }: Options) => {
  /** In ms, until the last check. */
  let idle = 0
  let clock = Date.now()
  let stopwatch = performance.now()
  let lastActivity = browserStorage.get(storageKey)
  let secondsLeft: number | null = null

  /** Returns whether there is still time left. */
  const check = () => {
    const [now, elapsed] = [Date.now(), performance.now()]
    // The user can't change the stopwatch, but it may stand still while the device sleeps. A clock that was set back
    // may hide such a sleep, so the time by which it was set back counts too.
    const step = Math.max(Math.abs(now - clock), elapsed - stopwatch)
    clock = now
    stopwatch = elapsed
    idle += step

    const latest = browserStorage.get(storageKey)
    // A tab in the background may not have checked for hours, so the last activity may be long ago.
    if (latest && latest !== lastActivity) idle = Math.min(step, Math.abs(now - Number(latest)))
    lastActivity = latest

    const left = idleTime - idle
    if (left < 0) {
      stop()
      onExpire()
      return false
    }
    const next = left < warningTime ? Math.round(left / 1000) : null
    if (next !== secondsLeft) {
      secondsLeft = next
      onWarning(next)
    }
    return true
  }

  const handleActivity = () => {
    // A mouse wheel sends an event for every frame.
    if (idle + performance.now() - stopwatch < 1000) return
    // The touch that wakes a device may come before the next check. It must not save an expired session.
    if (!check()) return
    browserStorage.set(storageKey, String(Date.now()))
    check()
  }

  const timer = setInterval(check, 1000)
  // Captured, because parts of the page stop some events.
  const options = { capture: true, passive: true }
  for (const name of activityEvents) target.addEventListener(name, handleActivity, options)
  target.addEventListener('visibilitychange', check, options)
  const stopResume = shell?.app.onResume(check)
  const stopBack = shell?.app.onBackButton(handleActivity)

  const stop = () => {
    clearInterval(timer)
    for (const name of activityEvents) target.removeEventListener(name, handleActivity, options)
    target.removeEventListener('visibilitychange', check, options)
    stopResume?.()
    stopBack?.()
    browserStorage.remove(storageKey)
  }
  return stop
}
