import { serverError } from '../../../../contract/ValidatedError'
import { type Outcome, outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'

interface Answers {
  readonly 'identify-account': { readonly token: string }
  readonly 'verify-credentials': { readonly token: string; readonly userId: number }
  readonly 'verify-last4-ssn': { readonly token: string }
}

/** Returns a function that sends a step to the host. Only an answer with a token is a success. */
export function useOnboardingCall() {
  return async <Name extends keyof Answers>(
    name: Name,
    body: object,
    requestID: string,
  ): Promise<Outcome<Answers[Name]>> => {
    const outcome = await outcomeOf<Answers[Name]>(
      request.post(`/server/user/onboard/${name}`).requestID(requestID).send(body),
    )
    const isEmpty = outcome.kind === 'done' && !outcome.value?.token
    return isEmpty ? { kind: 'refused', error: serverError } : outcome
  }
}
