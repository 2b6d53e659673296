import { useContext } from 'react'
import type { User } from '../../../../contract/records'
import { serverError } from '../../../../contract/ValidatedError'
import { EventsContext } from '../../../core/contexts/contexts'
import { publish } from '../../../core/services/AppEvent'
import type { Outcome } from '../../../core/services/outcomeOf'

interface SignedIn {
  readonly user: User | null
  /** What the user typed to sign in. */
  readonly handle?: string
}

/**
 * Returns a function for the user whom the host has signed in. It resolves once the client shows the user's account.
 * The page's gate then opens the next page.
 */
export function useFinishSignIn(way: 'sign-in' | 'sign-up' | 'reset-password') {
  const events = useContext(EventsContext)
  return async ({ user, ...rest }: SignedIn): Promise<Outcome<never> | undefined> => {
    if (!user?.id) return { kind: 'refused', error: serverError }
    await publish(events, { name: `user.${way}.success`, data: { ...rest, user } })
    return undefined
  }
}
