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

/** The account and the user that the screens are about; both 0 while nobody is signed in. */
type UserBase = UserQueryVariables

const nobody: UserBase = { accountID: 0, userID: 0 }

const keepForReload = ({ accountID, userID }: UserBase) =>
  tabStorage.set('shown.account', `${userID}:${accountID}`)

/**
 * Whom the page was written for, and the account that was last on the screen. The host names the one that was asked for
 * last, which may never have shown.
 */
export const startingBase = ({ accountID, userID }: PageConfig): UserBase => {
  if (signOutIsPending()) return nobody
  const [shownTo, shown = 0] = (tabStorage.get('shown.account') ?? '').split(':').map(Number)
  return { accountID: shownTo === userID ? shown : accountID, userID }
}

/** Who is signed in, and the ways in and out. */
export function useSession({ events$: events, graphqlClient: client, page }: AppController) {
  const [base, setBase] = useState<UserBase>(() => {
    const starting = startingBase(page)
    currentSession.become(starting.userID)
    keepForReload(starting)
    return starting
  })
  const [isSigningOut, setSigningOut] = useState(signOutIsPending)

  // What follows a change of the user waits until the new user's screens are there.
  const waiting = useRef<(() => void)[]>([])
  useEffect(() => {
    for (const proceed of waiting.current.splice(0)) proceed()
  })
  const changeBase = (next: UserBase) =>
    new Promise<void>((resolve) => {
      // Also when the last one only closed the browser.
      if (next.userID !== currentSession.userID) accountDraft.drop()
      currentSession.become(next.userID)
      keepForReload(next)
      waiting.current.push(resolve)
      setBase({ ...next })
    })

  /** Tells whether the sign-out is still pending: anything but a clear success leaves it to the next start. */
  const endHostSession = async () => {
    const { kind } = await outcomeOfMutation(client, { mutation: signOutMutation })
    if (kind === 'done') clearSignOutPending()
    return signOutIsPending()
  }

  /** This window may have slept while its user closed the account in another. */
  const isOfClosedAccount = async () => {
    const outcome = await checkAuthentication(client)
    return outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'userArchived'
  }

  // A sign-out that the host has not heard of comes first, and once.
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
      // Whoever has an account needs no greeting any more, however they got here.
      void skipSplash()
      const next = { accountID: user.activeAccount.id, userID: user.id }
      client.writeQuery({ query: userQuery, variables: next, data: { user } })
      await changeBase(next)
    },

    /** Empties the client at once, then tells the host. */
    signOut: async ({ onUpdate, reason }: SignOut) => {
      // Every refused token asks for a sign-out, also those of calls that were under way when the first one did.
      if (currentSession.userID === 0) return
      // When the host was the first to know, another tab may have begun a new session, which `SignOut` would end.
      const mustTellHost = reason !== 'over'
      if (mustTellHost) setSignOutPending()
      // Whoever signs in next begins at home.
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
