import { useEffect, useRef, useState } from 'react'
import signOutMutation from '../../../contract/documents/SignOut.graphql'
import userQuery from '../../../contract/documents/UserQuery.graphql'
import type { UserQueryVariables } from '../../../contract/generated/documents'
import type { PageConfig } from '../../../contract/pageConfig'
import { errorKeyOf } from '../../../contract/ValidatedError'
import { outcomeOfMutation } from '../../core/graphql/outcomeOfMutation'
import type { SignedInAnswer, SignOut } from '../../core/services/AppEvent'
import { tabStorage } from '../../core/services/browserStorage'
import { currentSession } from '../../core/services/currentSession'
import { shell } from '../../core/services/shell'
import { accountDraft } from '../../features/accounts/subaccounts/accountDraft'
import { checkAuthentication } from '../../features/auth/biometrics/credentials'
import {
  clearSignOutPending,
  setSignOutPending,
  signOutIsPending,
} from '../../features/auth/signOut/signOutPendingFlag'
import { skipSplash } from '../../features/auth/splash/splashSkip'
import { forgetPlaid } from '../../features/banks/plaid/forgetPlaid'
import type { AppController } from '../startup/AppController'

/** The account and the user that the screens show. Both are 0 if nobody is signed in. */
type UserBase = UserQueryVariables

const nobody: UserBase = { accountID: 0, userID: 0 }

const keepForReload = ({ accountID, userID }: UserBase) =>
  tabStorage.set('shown.account', `${userID}:${accountID}`)

/**
 * The user for whom the host has written the page, and the account that was last on the screen. The host only knows
 * which account was last requested, and that one may never have been shown.
 */
export const startingBase = ({ accountID, userID }: PageConfig): UserBase => {
  if (signOutIsPending()) return nobody
  const [shownTo, shown = 0] = (tabStorage.get('shown.account') ?? '').split(':').map(Number)
  return { accountID: shownTo === userID ? shown : accountID, userID }
}

/** The signed-in user, and the functions to sign in and out. */
export function useSession({ events$: events, graphqlClient: client, page }: AppController) {
  const [base, setBase] = useState<UserBase>(() => {
    const starting = startingBase(page)
    currentSession.become(starting.userID)
    keepForReload(starting)
    return starting
  })
  const [isSigningOut, setSigningOut] = useState(signOutIsPending)

  // These functions are called when the screens show the new user.
  const waiting = useRef<(() => void)[]>([])
  useEffect(() => {
    for (const proceed of waiting.current.splice(0)) proceed()
  })
  const changeBase = (next: UserBase) =>
    new Promise<void>((resolve) => {
      // Deletes what the last user has typed, even if that user has only closed the browser.
      if (next.userID !== currentSession.userID) accountDraft.drop()
      currentSession.become(next.userID)
      keepForReload(next)
      waiting.current.push(resolve)
      setBase({ ...next })
    })

  /**
   * Returns whether the sign-out is still pending. If the host has not clearly confirmed it, the next start tries
   * again.
   */
  const endHostSession = async () => {
    const { kind } = await outcomeOfMutation(client, { mutation: signOutMutation })
    if (kind === 'done') clearSignOutPending()
    return signOutIsPending()
  }

  /** Whether the user has closed the account, perhaps in another window while this one was asleep. */
  const isOfClosedAccount = async () => {
    const outcome = await checkAuthentication(client)
    return outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'userArchived'
  }

  // A sign-out that the host has not confirmed is sent again at the start, once, before anything else.
  const resumeSignOut = useRef(isSigningOut ? endHostSession : null)
  useEffect(() => {
    void resumeSignOut.current?.().then(() => setSigningOut(false))
    resumeSignOut.current = null
  }, [])

  return {
    base,
    isSigningOut,

    switchAccount: (accountID: number) => changeBase({ ...base, accountID }),

    signIn: async ({ user }: SignedInAnswer) => {
      clearSignOutPending()
      // A user with an account doesn't need the splash page any more.
      void skipSplash()
      const next = { accountID: user.activeAccount.id, userID: user.id }
      client.writeQuery({ query: userQuery, variables: next, data: { user } })
      await changeBase(next)
    },

    /** Removes the user's data from the client at once, and then tells the host. */
    signOut: async ({ onUpdate, reason }: SignOut) => {
      // Every call with a refused token requests a sign-out. Only the first request counts.
      if (currentSession.userID === 0) return
      // If the host has already ended the session, another tab may have started a new one, which `SignOut` would end.
      const mustTellHost = reason !== 'over'
      if (mustTellHost) setSignOutPending()
      // The next user starts on the home page.
      if (reason === 'asked') history.replaceState(null, '')
      setSigningOut(true)
      await changeBase(nobody)
      forgetPlaid()
      await client.clearStore()
      if (reason !== 'asked') {
        const isAccountClosed = reason === 'over' && (await isOfClosedAccount())
        events.next({ name: 'user.session.ended', data: { isAccountClosed } })
      }
      const hasFailed = mustTellHost && (await endHostSession())
      setSigningOut(false)
      if (shell) tabStorage.clear()
      if (hasFailed && reason === 'asked') events.next({ name: 'user.sign-out.failure' })
      onUpdate?.(hasFailed)
    },
  }
}

export type Session = ReturnType<typeof useSession>
