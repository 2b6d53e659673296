import { useEffect, useRef, useState } from 'react'
import {
  clearSignOutPending,
  setSignOutPending,
  signOutIsPending,
} from '../../auth/signOut/signOutPendingFlag'
import { signOutMutation, type UserBase, userQuery } from '../graphql/documents'
import { outcomeOfMutation } from '../graphql/outcomeOfMutation'
import type { SignedInAnswer, SignOut } from '../services/AppEvent'
import { currentSession } from '../services/currentSession'
import type { AppController } from '../startup/AppController'

const nobody: UserBase = { accountID: 0, userID: 0 }

/** Who is signed in, and the ways in and out. */
export function useSession({ events$: events, graphqlClient: client, page }: AppController) {
  const [base, setBase] = useState<UserBase>(() => {
    const { accountID, userID } = signOutIsPending() ? nobody : page
    currentSession.userID = userID
    return { accountID, userID }
  })
  const [isSigningOut, setSigningOut] = useState(signOutIsPending)

  // What follows a change of the user waits until the new user's screens are there.
  const waiting = useRef<(() => void)[]>([])
  useEffect(() => {
    for (const proceed of waiting.current.splice(0)) proceed()
  })
  const changeBase = (next: UserBase) =>
    new Promise<void>((resolve) => {
      if (next.userID !== currentSession.userID) currentSession.changes += 1
      currentSession.userID = next.userID
      waiting.current.push(resolve)
      setBase({ ...next })
    })

  /** Tells the host. Anything but a clear success leaves the sign-out pending; the answer is whether it is. */
  const endHostSession = async () => {
    const outcome = await outcomeOfMutation(client, { mutation: signOutMutation })
    if (outcome.kind === 'done') clearSignOutPending()
    setSigningOut(false)
    return signOutIsPending()
  }

  const resumeSignOut = useRef(isSigningOut ? endHostSession : null)
  useEffect(() => {
    void resumeSignOut.current?.()
    resumeSignOut.current = null
  }, [])

  // Every refused token asks for a sign-out, also those of calls that were under way when the first one did.
  const isEmptying = useRef(false)

  return {
    base,
    isSigningOut,

    switchAccount: (accountID: number) => changeBase({ ...base, accountID }),

    signIn: async ({ user }: SignedInAnswer) => {
      clearSignOutPending()
      const next = { accountID: user.activeAccount.id, userID: user.id }
      client.writeQuery({ query: userQuery, variables: next, data: { user } })
      await changeBase(next)
    },

    /** Empties the client at once, then tells the host, unless the host was the first to know. */
    signOut: async ({ data, onUpdate }: SignOut) => {
      if (isEmptying.current) return
      isEmptying.current = true
      if (!data?.isSessionOver) setSignOutPending()
      setSigningOut(true)
      await changeBase(nobody)
      await client.clearStore().finally(() => {
        isEmptying.current = false
      })
      if (data) events.next({ name: 'user.session.ended' })
      // Another tab may have begun a new session, which a `SignOut` from here would end.
      if (data?.isSessionOver) setSigningOut(false)
      const hasFailed = !data?.isSessionOver && (await endHostSession())
      events.next({ name: hasFailed ? 'user.sign-out.failure' : 'user.sign-out.success', data, onUpdate })
    },
  }
}

export type Session = ReturnType<typeof useSession>
