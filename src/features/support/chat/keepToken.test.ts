/*
 * Runs `keepToken` on a fake clock and checks when it asks for tokens, which of them reach
 * `onToken` and what it logs. The first request goes out at once and later ones start only at
 * checks 2.5 seconds apart, so the clock is advanced in multiples of 2500 ms. The log spy is
 * cleared before each test, but `keepToken` remembers the last user from one test to the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { currentSession } from '../../../core/services/currentSession'
import { remoteLog } from '../../../core/services/remoteLog'
import { keepToken } from './keepToken'

const log = vi.spyOn(remoteLog, 'queue')
beforeEach(() => {
  log.mockClear()
  vi.useFakeTimers()
})
afterEach(() => void vi.useRealTimers())

const minute = 60_000

test('a token is requested until there is one, and renewed in its last five minutes', async () => {
  const expires = Date.now() + 10 * minute
  // The request at the start fails, the check after 2500 ms gets null, and the one after 5000 ms
  // gets the first token.
  const fetchToken = vi
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(null)
    .mockResolvedValueOnce({ text: 'first', expires })
    .mockResolvedValue({ text: 'second', expires: expires + 60 * minute })
  const onToken = vi.fn()
  const { stop } = keepToken({ fetchToken, onToken })
  await vi.advanceTimersByTimeAsync(5000)
  expect(onToken.mock.calls).toEqual([['first']])

  // With exactly five minutes left nothing happens yet.
  await vi.advanceTimersByTimeAsync(5 * minute - 5000)
  expect(fetchToken).toHaveBeenCalledTimes(3)
  await vi.advanceTimersByTimeAsync(2500)
  expect(onToken.mock.calls).toEqual([['first'], ['second']])
  await vi.advanceTimersByTimeAsync(30 * minute)
  expect(fetchToken).toHaveBeenCalledTimes(4)
  stop()
})

test('a refused token is replaced, each time after a longer pause', async () => {
  const fetchToken = vi.fn(async () => ({ text: 'token', expires: Date.now() + 60 * minute }))
  // `tokens` is already assigned when this runs, because `onToken` is called only after an awaited
  // request.
  const tokens = keepToken({ fetchToken, onToken: () => tokens.refuse() })
  await vi.advanceTimersByTimeAsync(5000)
  expect(fetchToken).toHaveBeenCalledTimes(2)
  // The second refusal, at 5 seconds, starts a pause of 10, so the third request comes at 15 and
  // not at 12.5.
  await vi.advanceTimersByTimeAsync(7500)
  expect(fetchToken).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(2500)
  expect(fetchToken).toHaveBeenCalledTimes(3)
  await vi.advanceTimersByTimeAsync(60 * minute)
  // The pause doubles up to five minutes. That makes 18 requests in all, where a constant pause of
  // 5 seconds would make over 700.
  expect(fetchToken.mock.calls.length).toBeLessThan(20)
  tokens.stop()
})

test('a slow token is not requested again, and is ignored after a sign-out', async () => {
  const late = { text: 'late', expires: Date.now() + 60 * minute }
  const fetchToken = vi.fn(
    () => new Promise<typeof late>((resolve) => setTimeout(() => resolve(late), 2 * minute)),
  )
  const onToken = vi.fn()
  const { stop } = keepToken({ fetchToken, onToken })
  await vi.advanceTimersByTimeAsync(minute)
  expect(fetchToken).toHaveBeenCalledTimes(1)
  stop()
  await vi.advanceTimersByTimeAsync(2 * minute)
  expect(onToken).not.toHaveBeenCalled()
  expect(fetchToken).toHaveBeenCalledTimes(1)
})

test.each([
  [5 * minute, []],
  [5 * minute - 1, ['accessTokenWillExpireSoon']],
  [5000, ['accessTokenWillExpireSoon']],
  [4999, ['accessTokenWillExpireImmediately']],
  [0, ['accessTokenAlreadyExpired']],
])('with %i ms left, the log says why a token is renewed: %o', async (left, reasons) => {
  // The token comes at the start, so exactly `left` ms remain at the first check.
  const fetchToken = async () => ({ text: 'token', expires: Date.now() + 2500 + left })
  const { stop } = keepToken({ fetchToken, onToken: () => {} })
  await vi.advanceTimersByTimeAsync(2500)
  expect(log.mock.calls.flatMap(([, { reason, type }]) => (/update/.test(type) ? reason : []))).toEqual(
    reasons,
  )
  stop()
})

test('the log says whose token is dropped, and never contains a token', async () => {
  const expires = Date.now() + 60 * minute
  const start = async (userID: number) => {
    currentSession.become(userID)
    const tokens = keepToken({ fetchToken: async () => ({ text: 's3cret', expires }), onToken: () => {} })
    await vi.advanceTimersByTimeAsync(minute)
    return tokens
  }
  const first = await start(12)
  currentSession.become(34)
  // The user changes before `stop`, which reads the session to log who comes next.
  first.stop()
  const second = await start(34)
  currentSession.become(0)
  second.stop()
  const type = 'chatProvider.clearAccessToken'
  // The first entry is matched loosely, because its previous user depends on the tests before.
  expect(log.mock.calls.map(([, data]) => data).filter((data) => data.type === type)).toEqual([
    expect.objectContaining({ reason: 'changedUser', nextUserID: 12 }),
    { type, reason: 'changedUser', nextUserID: 34, previousUserID: 12 },
    { type, reason: 'signedOut', previousUserID: 34 },
  ])
  expect(JSON.stringify(log.mock.calls)).not.toContain('s3cret')
})
