import { BehaviorSubject } from 'rxjs'
import type { AppEvents } from '../../app/services/AppEvent'

const seconds = 15

let running: BehaviorSubject<number> | null = null

/**
 * The seconds that the user of a closed account still has. It runs on when its dialog goes away, and nothing but the
 * sign-out ends it.
 */
export const closedAccountCountdown = (events: AppEvents) => {
  if (running) return running
  const secondsLeft = new BehaviorSubject(seconds)
  running = secondsLeft
  let ticks = 0
  const clock = setInterval(() => {
    secondsLeft.next(seconds - ticks)
    ticks += 1
    if (secondsLeft.value === 0) events.next({ name: 'user.sign-out.request' })
  }, 1000)
  const signOut = events.subscribe(({ name }) => {
    if (name !== 'user.sign-out.request') return
    clearInterval(clock)
    signOut.unsubscribe()
    running = null
  })
  return secondsLeft
}
