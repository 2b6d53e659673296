/*
 * Tests watchIdle on fake timers, with a bare EventTarget in place of the window. Both callbacks
 * write to one log, so the tests check the order of warnings and expiry too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { watchIdle } from './watchIdle'

let page: EventTarget
let log: (number | null | 'expired')[]
let stop: () => void

beforeEach(() => {
  // Must come before watchIdle starts, or it would take hold of the real timers.
  vi.useFakeTimers()
  page = new EventTarget()
  log = []
  stop = watchIdle({
    target: page,
    onWarning: (secondsLeft) => log.push(secondsLeft),
    onExpire: () => log.push('expired'),
  })
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

const wait = (seconds: number) => vi.advanceTimersByTime(seconds * 1000)
const touch = () => page.dispatchEvent(new Event('touchstart'))

test('warns for half a minute, then expires once', () => {
  wait(570)
  expect(log).toEqual([])
  wait(1000)
  expect(log).toEqual([...Array.from({ length: 30 }, (_, second) => 29 - second), 'expired'])
})

test('a touch during the warning starts the ten minutes anew', () => {
  wait(571)
  touch()
  wait(570)
  expect(log).toEqual([29, null])
})

test('an hour asleep expires, even when a touch comes before the clock', () => {
  // Moves the clock without firing a timer, as a sleeping device does.
  vi.setSystemTime(Date.now() + 3_600_000)
  touch()
  wait(5)
  expect(log).toEqual(['expired'])
})
