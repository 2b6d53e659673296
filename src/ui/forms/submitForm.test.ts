import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { oneKeyError, serverError, type ValidatedError } from '../../../contract/ValidatedError'
import { callsInFlight } from '../../core/services/callsInFlight'
import type { Outcome } from '../../core/services/outcomeOf'
import { canLeaveScreen, VisitState } from '../pages/VisitState'
import { FormStore } from './FormStore'
import { type FormOutcome, submitForm } from './submitForm'
import { errorsAfterFieldCheck, errorsOf, firstErrorOf, outdated } from './validationErrors'

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('dispatchEvent', vi.fn())
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const setUp = (answer: () => Promise<FormOutcome>, store = new FormStore({ amount: '5.00' })) => {
  const captureError = vi.fn()
  const visit = new VisitState(captureError)
  const submit = vi.fn((_request: unknown, _requestID: string) => answer())
  const handleValidationError = (error: ValidatedError | null) => store.setErrors(errorsOf(error))
  const offerRetry = vi.fn()
  const press = (canBeLeft?: boolean) =>
    submitForm({ store, visit, submit, canBeLeft, captureError, handleValidationError, offerRetry })
  return { captureError, offerRetry, press, store, submit, visit }
}

test.each([
  { ending: 'done', answer: async () => ({ kind: 'done', value: {} }) as const, shows: [] },
  { ending: 'handled by the screen', answer: async () => undefined, shows: [] },
  {
    ending: 'refused',
    answer: async () => ({ kind: 'refused', error: oneKeyError('fundsUnavailable') }) as const,
    shows: oneKeyError('fundsUnavailable').details,
  },
  { ending: 'unanswered', answer: async () => ({ kind: 'unanswered' }) as const, shows: [], offers: 1 },
  { ending: 'broken', answer: async () => Promise.reject(new Error('lost')), shows: serverError.details },
  {
    ending: 'not sent, because its code could not be loaded',
    answer: async () => Promise.reject(new DOMException('lost', 'NetworkError')),
    shows: [],
    offers: 1,
  },
  {
    ending: 'not sent, because a release has deleted its code',
    answer: async () => Promise.reject(new DOMException('gone', 'NotFoundError')),
    shows: outdated.details,
  },
])('a call that is $ending unlocks the form and shows its errors', async ({ answer, offers = 0, shows }) => {
  const { offerRetry, press, store, visit } = setUp(answer)
  await press()
  expect(store.get().validationErrors).toEqual(shows)
  expect(offerRetry).toHaveBeenCalledTimes(offers)
  expect(visit.isSubmitting).toBe(false)
})

test('a screen that the user has left shows no result and sends nothing more', async () => {
  const { press, store, submit, visit } = setUp(async () => {
    visit.begin()()
    return { kind: 'refused', error: oneKeyError('fundsUnavailable') }
  })
  await press()
  await press()
  expect(submit).toHaveBeenCalledTimes(1)
  expect(store.get().validationErrors).toEqual([])
  expect(visit.isSubmitting).toBe(false)
})

test.each([true, false])(
  'canBeLeft (%s) decides whether the user can leave the screen while the form is sent',
  async (canBeLeft) => {
    const whileSent: boolean[] = []
    const { press, visit } = setUp(async () => {
      whileSent.push(visit.canLeave(), canLeaveScreen())
      return undefined
    })
    await press(canBeLeft)
    expect(whileSent).toEqual([canBeLeft, canBeLeft])
    expect([visit.canLeave(), canLeaveScreen()]).toEqual([true, true])
  },
)

test('two taps send the form once', async () => {
  const { press, submit } = setUp(async () => ({ kind: 'done', value: {} }))
  await Promise.all([press(), press()])
  expect(submit).toHaveBeenCalledTimes(1)
})

test('only an unanswered request that is sent again unchanged keeps its id', async () => {
  let answer: Outcome<unknown> = { kind: 'unanswered' }
  const { press, store, submit } = setUp(async () => answer)
  await press()
  answer = { kind: 'done', value: {} }
  await press()
  await press()
  answer = { kind: 'unanswered' }
  await press()
  store.setValues({ amount: '6.00' })
  await press()
  const [first, repeat, next, lost, changed] = submit.mock.calls.map(([, requestID]) => requestID)
  expect(repeat).toBe(first)
  expect(new Set([first, next, changed]).size).toBe(3)
  expect(lost).not.toBe(changed)
})

test('a user who returns from the next step sends a new request, even with the same values', async () => {
  const before = setUp(async () => void before.visit.begin()())
  await before.press()
  const after = setUp(async () => undefined, before.store)
  await after.press()
  expect(after.submit.mock.calls[0]?.[1]).not.toBe(before.submit.mock.calls[0]?.[1])
})

test('a forgotten submit is unlocked after 30 seconds, but not during a request', () => {
  const { captureError, visit } = setUp(async () => undefined)
  const endCall = callsInFlight.begin()
  visit.mark(true, false)
  expect(visit.canLeave()).toBe(false)
  vi.advanceTimersByTime(60_000)
  expect(visit.isSubmitting).toBe(true)
  // The user may leave, but can't cancel the request.
  expect([visit.canLeave(), visit.canCancel()]).toEqual([true, false])
  endCall()
  vi.advanceTimersByTime(1000)
  expect(visit.isSubmitting).toBe(false)
  expect(captureError).toHaveBeenCalledTimes(1)
})

test('checking a field again changes only the errors of that field', () => {
  const [funds, phone, amount] = ['fundsUnavailable', 'phone', 'amount'].map((key) =>
    errorsOf(oneKeyError(key)),
  )
  const before = [...(funds ?? []), ...(phone ?? [])]
  const keys = ['amount', 'fundsUnavailable']
  expect(errorsAfterFieldCheck(before, null, keys)).toEqual(phone)
  const after = errorsAfterFieldCheck(before, oneKeyError('amount'), keys)
  expect(after).toEqual([...(phone ?? []), ...(amount ?? [])])
  expect(firstErrorOf(after, keys)).toEqual(amount?.[0])
})
