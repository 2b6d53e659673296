import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { uploadPushCredentials } from './uploadPushCredentials'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('the push credentials are sent every 5 seconds until the host accepts them', async () => {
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

test('the push credentials are not sent again after a sign-out', async () => {
  const send = vi.fn(async () => ({ status: 500 }))
  vi.stubGlobal('fetch', send)
  const signedOut = new AbortController()
  void uploadPushCredentials('https://api.example', { platform: 'APNS', token: 'here' }, signedOut.signal)
  await vi.advanceTimersByTimeAsync(1000)
  signedOut.abort()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(send).toHaveBeenCalledTimes(1)
})
