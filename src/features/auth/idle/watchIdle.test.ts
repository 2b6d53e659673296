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

test('a forgotten tab stays quiet while someone works in another one', () => {
  const otherPage = new EventTarget()
  const stopOther = watchIdle({ target: otherPage, onWarning: () => {}, onExpire: () => {} })
  wait(400)
  otherPage.dispatchEvent(new Event('keydown'))
  wait(565)
  stopOther()
  expect(log).toEqual([])
})

test('an hour asleep expires, even when a touch comes before the clock', () => {
  vi.setSystemTime(Date.now() + 3_600_000)
  touch()
  wait(5)
  expect(log).toEqual(['expired'])
})
