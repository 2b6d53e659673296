import { fullNameOf, usersWithHandle } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import { visibleTransactions } from '../records/shown.ts'
import { refuse } from '../transport/Refusal.ts'
import type { OpenCalls, SignedInCall, SignedInCalls } from '../transport/restCalls.ts'

const shownMatch = ({ appID, id }: UserRecord) => ({ appID, userID: id })

export const contactsCalls: SignedInCalls = {
  'GET /server/user/find': ({ host, query, user }) => {
    const handle = query.text('handle')
    const matches = usersWithHandle(host.records, handle).filter(({ isArchived }) => !isArchived)
    if (matches.some(({ id }) => id === user.id)) refuse('sessionUserId')
    const known = query.has('knownCounterpartyAppID') ? query.integer('knownCounterpartyAppID') : 0
    const [match] = matches.filter(({ appID }) => matches.length === 1 || appID === known)
    if (match) return { user: shownMatch(match) }
    return matches.length > 0
      ? { users: matches.map(shownMatch) }
      : refuse(handle.includes('@') ? 'email' : 'phone')
  },

  'POST /server/user/invite/email': (call) => {
    invite(call, call.body.text('email').toLowerCase())
  },
  'POST /server/user/invite/phone': (call) => {
    invite(call, call.body.text('phoneNumber').replace(/\D/g, ''))
  },
}

export const openContactsCalls: OpenCalls = {
  // Asked at every start, signed in or not.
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
      const { email, phone } = user.profiles.local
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

/** A second invitation to the same person sends nothing. */
const invite = ({ edition, host, user }: SignedInCall, handle: string) => {
  const { invitations } = host.records
  if (invitations.some((earlier) => earlier.userID === user.id && earlier.handle === handle)) return
  invitations.push({ userID: user.id, handle })
  const addressee = { edition, to: handle, locales: user.localesPreferred }
  const values = { senderName: fullNameOf(user) }
  if (handle.includes('@')) host.outbox.email(addressee, 'User_Invite_Invited_To_Join', values)
  else host.outbox.text(addressee, 'User_Invite_Invited_To_Join', values)
}
