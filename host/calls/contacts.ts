/** Finds other users by their e-mail address or phone number, invites people, and lists recent contacts. */

import { handleOf, handlesMeant } from '../../contract/phoneNumbers.ts'
import { knownHandles, visibleTransactions } from '../records/clientRecords.ts'
import { fullNameOf, hasProved, usersWithHandle } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { OpenCalls, SignedInCall, SignedInCalls } from '../transport/restCalls.ts'

const shownMatch = ({ appID, id, publicID }: UserRecord) => ({ appID, userID: id, publicID })

export const contactsCalls: SignedInCalls = {
  'GET /server/user/find': ({ host, query, user }) => {
    const typed = query.text('handle')
    const key = typed.includes('@') ? 'email' : 'phone'
    const [handle = '', other] = handlesMeant(typed, user)
    if (other) refuse(key)
    // Users can send money to other editions, but chat only within their own.
    const isInReach = ({ appID }: UserRecord) => query.flag('allowAcrossApps') || appID === user.appID
    const holders = usersWithHandle(host.records, handle).filter((one) => !one.isArchived && isInReach(one))
    const matches = holders.filter((holder) => hasProved(holder, handle))
    if (matches.some(({ id }) => id === user.id)) refuse('sessionUserId')
    const known = query.has('knownCounterpartyAppID') ? query.integer('knownCounterpartyAppID') : 0
    const [match] = matches.filter(({ appID }) => matches.length === 1 || appID === known)
    if (match) return { user: shownMatch(match) }
    if (matches.length > 0) return { users: matches.map(shownMatch) }
    return holders.length > 0 ? refuseAs([key], { type: 'any.unverified' }) : refuse(key)
  },

  'POST /server/user/invite/email': (call) => {
    invite(call, handleOf(call.body.text('email')))
  },
  'POST /server/user/invite/phone': (call) => {
    const [phone = refuse('phone'), other] = handlesMeant(call.body.text('phoneNumber'), call.user)
    invite(call, other ? refuse('phone') : phone)
  },
}

export const openContactsCalls: OpenCalls = {
  // The client calls this at every start, even if nobody is signed in.
  'GET /server/wallet/user/:userID/recentUsersTransactedWith': ({ host, path, session }) => {
    if (session.userID === 0 || path.integer('userID') !== session.userID) return []
    const { records } = host
    const newest = records
      .accountsOf(session.userID)
      .flatMap(({ accountID }) => visibleTransactions(records, accountID))
      .sort((a, b) => b.sortDate - a.sortDate)
    return [...new Set(newest.map(({ counterpartyID }) => counterpartyID))].flatMap((userID) => {
      const user = userID === null ? undefined : records.users.get(userID)
      if (!user || user.isArchived) return []
      const { email, phone } = knownHandles(records, session.userID, user)
      const [name1, name2, name3] = user.name
      return {
        name1,
        name2,
        name3,
        email: email.value || null,
        phone: phone.value || null,
        appID: user.appID,
      }
    })
  },
}

/** Sends nothing if the user has already invited this person. */
const invite = ({ edition, host, user }: SignedInCall, handle: string) => {
  const { invitations, mailLimit, textLimit } = host.records
  if (invitations.some((earlier) => earlier.userID === user.id && earlier.handle === handle)) return
  const addressee = { edition, to: handle, locales: user.localesPreferred }
  const values = { senderName: fullNameOf(user) }
  if (handle.includes('@')) {
    mailLimit.count(user.id)
    host.outbox.email(addressee, 'User_Invite_Invited_To_Join', values)
  } else {
    textLimit.count(user.id)
    host.outbox.text(addressee, 'User_Invite_Invited_To_Join', values)
  }
  invitations.push({ userID: user.id, handle })
}
