import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppEvent, AppEvents } from './AppEvent'
import { currentSession } from './currentSession'
import { outcomeOf } from './outcomeOf'
import { request } from './request'

const sent: URLSearchParams[] = []
const published: string[] = []
/** The host's answer to each attempt. Null for a lost answer. */
let answers: (Response | null)[]

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('localStorage', { getItem: () => 'token', setItem: () => {} })
  vi.stubGlobal('fetch', async (url: string) => {
    sent.push(new URL(url).searchParams)
    return answers.shift() ?? Promise.reject(new TypeError('No network'))
  })
  const events: AppEvents = new Subject<AppEvent>()
  events.subscribe(({ name }) => published.push(name))
  request.init({ events, baseUrl: 'https://api.example' })
  currentSession.become(1001)
  sent.length = 0
  published.length = 0
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const transfer = () => outcomeOf(request.post('/transfer').send({ amount: 5 }))
const refusedToken = () => new Response('invalid csrf\n token', { status: 403 })

test('a call without an answer is repeated with the same request id', async () => {
  answers = [null, new Response('', { status: 500 }), Response.json({ transID: 1 })]
  const outcome = transfer()
  await vi.advanceTimersByTimeAsync(2999)
  expect(sent).toHaveLength(2)
  await vi.advanceTimersByTimeAsync(1)
  expect(await outcome).toEqual({ kind: 'done', value: { transID: 1 } })
  expect(new Set(sent.map((query) => query.get('requestID'))).size).toBe(1)
})

test('a refused CSRF token signs the user out only once', async () => {
  answers = [refusedToken(), refusedToken()]
  expect((await transfer()).kind).toBe('refused')
  currentSession.become(0)
  expect((await transfer()).kind).toBe('refused')
  expect(published).toEqual(['user.sign-out.request'])
})

test.each([
  { when: 'between two attempts', answer: null },
  { when: 'before a refusal arrives', answer: refusedToken() },
  { when: 'before the answer arrives', answer: Response.json({ transID: 1 }) },
])('after a sign-out $when, a call does not affect the next user', async ({ answer }) => {
  answers = [answer]
  const outcome = transfer()
  currentSession.changes += 1
  await vi.advanceTimersByTimeAsync(60_000)
  expect((await outcome).kind).toBe('refused')
  expect(sent).toHaveLength(1)
  expect(published).toEqual([])
})
