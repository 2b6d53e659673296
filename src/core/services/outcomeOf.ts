import { serverError, type ValidatedError } from '../../../contract/ValidatedError'
import { currentSession } from './currentSession'
import type { ApiRequest } from './request'

/** How a server call ends. Unanswered is not failed: the money may have moved. */
export type Outcome<Value> =
  | { readonly kind: 'done'; readonly value: Value }
  | { readonly kind: 'refused'; readonly error: ValidatedError }
  | { readonly kind: 'unanswered' }

/**
 * Sends the request and returns which of the three ways it ended. `readRefusal` is for answers that don't have their
 * refusal in `error`.
 */
export const outcomeOf = <Value>(
  apiRequest: ApiRequest,
  // biome-ignore lint/suspicious/noExplicitAny: each server call names the shape that its endpoint answers with.
  readRefusal: (body: any) => ValidatedError | undefined = (body) => body?.error,
) =>
  new Promise<Outcome<Value>>((resolve) => {
    const session = currentSession.changes
    apiRequest.end((error, response) => {
      // The user who sent the call has signed out. The next user must get neither the answer nor the offer to try
      // again.
      if (session !== currentSession.changes) resolve({ kind: 'refused', error: serverError })
      else if (!response || response.status >= 500) resolve({ kind: 'unanswered' })
      else {
        const refusal = readRefusal(response.body) ?? (response.isTokenRefused ? serverError : undefined)
        if (refusal) resolve({ kind: 'refused', error: refusal })
        // The host gives a reason and answers in JSON. Any other answer comes from a gateway, and the host may have acted.
        else if (error || !response.body) resolve({ kind: 'unanswered' })
        else resolve({ kind: 'done', value: response.body })
      }
    })
  })
