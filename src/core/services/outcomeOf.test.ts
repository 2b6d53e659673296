import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import createSignature from '../../../contract/documents/CreateSignature.graphql'
import { errorKeyOf, oneKeyError } from '../../../contract/ValidatedError'
import { makeGraphqlClient } from '../graphql/makeGraphqlClient'
import { outcomeOfMutation } from '../graphql/outcomeOfMutation'
import type { AppEvent, AppEvents } from './AppEvent'
import { type Outcome, outcomeOf } from './outcomeOf'
import { request } from './request'

const baseUrl = 'https://api.example'
const events: AppEvents = new Subject<AppEvent>()

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('DATA', {})
  vi.stubGlobal('localStorage', { getItem: () => 'token', setItem: () => {} })
  request.init({ events, baseUrl })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const rest = () => outcomeOf(request.put('/server/wallet/transfer/accept').send({ transactionId: 1 }))
const mutation = () =>
  outcomeOfMutation(makeGraphqlClient({ baseUrl, events, reporter: null, isProduction: true }), {
    mutation: createSignature,
    variables: { image: 'data:', userId: 1001 },
    fetchPolicy: 'no-cache',
  })

/**
 * How a call ends if every attempt gets this answer. For a refusal this is its key, for a call that doesn't end it is
 * "never".
 */
const endingOf = async (call: () => Promise<Outcome<unknown>>, status: number, body: unknown) => {
  const text = typeof body === 'string' ? body : JSON.stringify(body)
  vi.stubGlobal('fetch', async () => new Response(text, { status }))
  let ending: string | undefined = 'never'
  void call().then((outcome) => {
    ending = outcome.kind === 'refused' ? errorKeyOf(outcome.error) : outcome.kind
  })
  await vi.advanceTimersByTimeAsync(120_000)
  return ending
}

const error = oneKeyError('fundsUnavailable')

// A body with status 200, how it ends a REST call, and how it ends a mutation.
test.each<[unknown, string, string]>([
  ['', 'unanswered', 'unanswered'],
  ['<html><h1>Bad Gateway</h1></html>', 'unanswered', 'unanswered'],
  ['null', 'unanswered', 'unanswered'],
  ['"OK"', 'unanswered', 'unanswered'],
  [{ error: 'Too Many Requests' }, 'unanswered', 'unanswered'],
  [{ error: {} }, 'unanswered', 'unanswered'],
  [{ error: { details: [] } }, 'unanswered', 'unanswered'],
  [{ error: { details: 'Over quota' } }, 'unanswered', 'unanswered'],
  [{ error: { details: [null] } }, 'unanswered', 'unanswered'],
  [{ error: { details: [{ reason: 'Over quota' }] } }, 'unanswered', 'unanswered'],
  // Only the caller of a REST call can say whether these bodies are valid.
  [[], 'done', 'unanswered'],
  [{ errors: [null] }, 'done', 'unanswered'],
  [{ errors: 'Forbidden' }, 'done', 'unanswered'],
  [{ data: { status: 'queued' } }, 'done', 'unanswered'],
  [{ data: { CreateSignature: 'queued' } }, 'done', 'serverError'],
  [{ data: { CreateSignature: { error: { details: [] } } } }, 'done', 'serverError'],
  [{ data: { CreateSignature: { error } } }, 'done', 'fundsUnavailable'],
  [{ data: { CreateSignature: { error: null, documents: null } } }, 'done', 'done'],
  [{ error }, 'fundsUnavailable', 'unanswered'],
])('a call that is answered with %j ends, whatever the status', async (body, ofRest, ofMutation) => {
  const endings = async (status: number) => [
    await endingOf(rest, status, body),
    await endingOf(mutation, status, body),
  ]
  expect(await endings(200)).toEqual([ofRest, ofMutation])
  // The host gives a reason. Any other refusal may come from a gateway after the host has acted.
  const refusal = ofRest === 'fundsUnavailable' ? ofRest : 'unanswered'
  for (const status of [400, 401, 403, 429]) expect(await endings(status)).toEqual([refusal, 'unanswered'])
  for (const status of [502, 504]) expect(await endings(status)).toEqual(['unanswered', 'unanswered'])
})
