/** Loads the user, with accounts, or a visitor who is not signed in. */

import { handleOf } from '../../contract/phoneNumbers.ts'
import { oneKeyError } from '../../contract/ValidatedError.ts'
import type { Caller } from '../Host.ts'
import { shownAccount, shownUser } from '../records/clientRecords.ts'
import { ownerOfHandle } from '../records/findUsers.ts'
import { addressOf, newUser } from '../records/newUser.ts'
import type { Queries } from '../transport/graphqlCalls.ts'

/** The session's user, if that is the requested one. Queries for other users answer null. */
export const sessionUserWithID = ({ host, session }: Caller, userID: number) =>
  session.userID === userID ? host.records.users.get(userID) : undefined

/** The requested account, if it belongs to the session's user. */
export const sessionAccount = (
  caller: Caller,
  { accountID, userID }: { accountID: number; userID: number },
) => {
  const account = caller.host.records.accounts.get(accountID)
  return sessionUserWithID(caller, userID) && account?.userID === userID ? account : undefined
}

export const userQueries: Queries = {
  user: ({ accountID, userID }: { accountID?: number; userID: number }, caller) => {
    if (userID === 0) return visitorOf(caller)
    const user = sessionUserWithID(caller, userID)
    return user ? shownUser(caller.host.records, user, accountID) : null
  },

  account: (args: { accountID: number; userID: number }, caller) => {
    const account = sessionAccount(caller, args)
    if (!account) return null
    // If the page is reloaded, it starts with this account.
    if (caller.hasToken) caller.session.accountID = account.accountID
    return shownAccount(caller.host.records, account)
  },

  credentialsTaken: (
    { appId, email, phone }: { appId: number; email?: string; phone?: string },
    { edition, host: { records } },
  ) => {
    if (appId !== edition.metadata.appId) return { error: oneKeyError('appId'), result: null }
    const taken = (typed = '') => (ownerOfHandle(records, appId, handleOf(typed)) ? typed : null)
    return { error: null, result: { email: taken(email), phone: taken(phone) } }
  },
}

const visitorOf = ({ edition: { homeCountry, metadata }, host }: Caller) =>
  shownUser(
    host.records,
    newUser({
      id: 0,
      appID: metadata.appId,
      address: addressOf({ countryCode: homeCountry }),
    }),
  )
