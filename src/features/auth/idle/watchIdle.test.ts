import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { watchIdle } from './watchIdle'

let page: EventTarget
let log: (number | null | 'expired')[]
let stop: () => void

beforeEach(() => {
  vi.useFakeTimers()
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => stored.set(key, value),
    removeItem: (key: string) => stored.delete(key),
  })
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
  vi.unstubAllGlobals()
})

const wait = (seconds: number) => vi.advanceTimersByTime(seconds * 1000)
const touch = () => page.dispatchEvent(new Event('touchend'))

test('the user is warned for 30 seconds, then the session expires once', () => {
  wait(570)
  expect(log).toEqual([])
  wait(1000)
  expect(log).toEqual([...Array.from({ length: 30 }, (_, second) => 29 - second), 'expired'])
})

test('a touch during the warning starts the ten minutes again', () => {
  wait(571)
  touch()
  wait(570)
  expect(log).toEqual([29, null])
})

test.each([
  { event: 'wheel', isActive: true },
  { event: 'mouseup', isActive: true },
  // A chat scrolls when a message arrives.
  { event: 'scroll', isActive: false },
])('the event $event shows that the user is there: $isActive', ({ event, isActive }) => {
  wait(300)
  page.dispatchEvent(new Event(event))
  wait(271)
  expect(log).toEqual(isActive ? [] : [29])
})

test('an idle tab shows no warning while the user works in another tab', () => {
  const otherPage = new EventTarget()
  const stopOther = watchIdle({ target: otherPage, onWarning: () => {}, onExpire: () => {} })
  wait(400)
  otherPage.dispatchEvent(new Event('keyup'))
  wait(565)
  stopOther()
  expect(log).toEqual([])
})

test('the session expires after an hour of sleep, even if a touch comes before the next check', () => {
  vi.setSystemTime(Date.now() + 3_600_000)
  touch()
  wait(5)
  expect(log).toEqual(['expired'])
})

const minutes = 60
const year = 365 * 24 * 60 * minutes
const setClock = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)

test.each([-year, -5 * minutes, -30, 30, 5 * minutes, year])(
  'the session expires after ten idle minutes, even if the clock is changed by %i seconds',
  (change) => {
    wait(2)
    touch()
    wait(2)
    setClock(change)
    wait(10 * minutes)
    expect(log.at(-1)).toBe('expired')
  },
)

test('the time that the device sleeps counts as idle, even if the clock was set back', () => {
  wait(2 * minutes)
  setClock(-5 * minutes)
  wait(1)
  setClock(8 * minutes)
  wait(1)
  expect(log).toEqual(['expired'])
})

test('two tabs stay signed in when the clock changes, but not after ten idle minutes', () => {
  const otherPage = new EventTarget()
  const otherLog: unknown[] = []
  const record = (event: unknown) => otherLog.push(event)
  // From an earlier visit, before the clock was set back.
  localStorage.setItem('last.activity', String(Date.now() + year * 1000))
  const stopOther = watchIdle({ target: otherPage, onWarning: record, onExpire: () => record('expired') })
  for (const change of [0, -5 * minutes, 0, 5 * minutes, -5 * minutes, -30, 0]) {
    wait(4 * minutes)
    otherPage.dispatchEvent(new Event('keyup'))
    wait(2)
    setClock(change)
  }
  wait(9 * minutes)
  expect([log, otherLog]).toEqual([[], []])
  wait(61)
  stopOther()
  expect([log.at(-1), otherLog.at(-1)]).toEqual(['expired', 'expired'])
})
