import { serverError, type ValidatedError } from '../../../contract/ValidatedError'
import { currentSession } from './currentSession'
import type { ApiRequest } from './request'

/** How a server call ends. Unanswered is not failed: the money may have moved. */
export type Outcome<Value> =
  | { readonly kind: 'done'; readonly value: Value }
  | { readonly kind: 'refused'; readonly error: ValidatedError }
  | { readonly kind: 'unanswered' }

/** Sends the request and tells its three endings apart. */
export const outcomeOf = <Value>(apiRequest: ApiRequest) =>
  new Promise<Outcome<Value>>((resolve) => {
    const session = currentSession.changes
    apiRequest.end((error, response) => {
      // Whoever asked is gone: the next user must get neither the answer nor the offer to try again.
      if (session !== currentSession.changes) resolve({ kind: 'refused', error: serverError })
      else if (!response || response.status >= 500) resolve({ kind: 'unanswered' })
      else if (response.body?.error) resolve({ kind: 'refused', error: response.body.error })
      else if (error) resolve({ kind: 'refused', error: serverError })
      else resolve({ kind: 'done', value: response.body })
    })
  })
