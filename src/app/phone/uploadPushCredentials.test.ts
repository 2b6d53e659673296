import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { uploadPushCredentials } from './uploadPushCredentials'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('the host hears of the phone every 5 seconds until it has understood', async () => {
  const answers = [() => Promise.reject(new Error('offline')), 500, 204, 200, 200]
  const send = vi.fn(async () => {
    const answer = answers.shift()
    return typeof answer === 'function' ? answer() : { status: answer }
  })
  vi.stubGlobal('fetch', send)
  const credentials = { platform: 'APNS', token: 'here' }
  const uploaded = uploadPushCredentials('https://api.example', credentials, new AbortController().signal)
  await vi.advanceTimersByTimeAsync(14_999)
  expect(send).toHaveBeenCalledTimes(3)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(send).toHaveBeenCalledTimes(4)
  await uploaded
})

test('nothing is sent for a user who has signed out', async () => {
  const send = vi.fn(async () => ({ status: 500 }))
  vi.stubGlobal('fetch', send)
  const signedOut = new AbortController()
  void uploadPushCredentials('https://api.example', { platform: 'APNS', token: 'here' }, signedOut.signal)
  await vi.advanceTimersByTimeAsync(1000)
  signedOut.abort()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(send).toHaveBeenCalledTimes(1)
})
