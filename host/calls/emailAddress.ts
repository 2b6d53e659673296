/** Changes and verifies the e-mail address of an existing account. */

import { handleOf } from '../../contract/phoneNumbers.ts'
import { mailTo } from '../outbox/Outbox.ts'
import { changeHandle, proveHandle } from '../records/changeHandle.ts'
import { shownUser } from '../records/clientRecords.ts'
import { ownerOfHandle } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import type { Mutations } from '../transport/graphqlCalls.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { OpenCall, OpenCalls, SignedInCalls } from '../transport/restCalls.ts'
import { checkPassword, refuseExpired } from './signIn.ts'
import { isEmailAddress, localesOf } from './signUp.ts'

const mailLink = ({ acceptLanguage = 'en', body, edition, host, url }: OpenCall, user: UserRecord) => {
  const email = user.profiles.local.email.value
  const token = host.records.emailLinks.issueToken(user.id, email)
  const link = `${url}/verify-email-address/user/${user.id}/email/${encodeURIComponent(email)}/token/${token}`
  const locales = [...user.localesPreferred, ...localesOf(body), acceptLanguage]
  host.outbox.email({ edition, to: email, locales }, 'User_Verify_Email', {
    name: user.name[0] ?? '',
    email,
    link,
  })
}

export const emailAddressCalls: SignedInCalls = {
  'POST /server/user/change-email': (call) => {
    const { body, host, user } = call
    const { emailLinks, mailLimit } = host.records
    const newEmail = handleOf(body.text('newEmail'))
    if (!isEmailAddress(newEmail)) refuseAs(['newEmail'], { type: 'string.email' })
    if (newEmail === user.profiles.local.email.value) refuse('newEmail')
    checkPassword(host.records, user.id, body.password('password'))
    mailLimit.count(user.id)
    const owner = ownerOfHandle(host.records, user.appID, newEmail)
    if (owner) {
      mailTo(host.outbox, owner, 'User_Email_Failed_Change_Attempt', { email: newEmail })
      refuse('newEmailExists')
    }

    emailLinks.endAllOf(user.id)
    mailTo(host.outbox, user, 'User_Email_Changed', { newEmail })
    mailLink(call, changeHandle(host, user, 'email', { email: newEmail }))
  },
}

export const openEmailAddressCalls: OpenCalls = {
  /** Anybody can make this call. Only the account's owner learns whether a mail was sent. */
  'POST /server/user/:userId/send-email-verification/:email': (call) => {
    const { edition, host, path, session } = call
    const { credentials, mailLimit, users } = host.records
    const user = users.get(path.integer('userId'))
    const isWaiting =
      user?.appID === edition.metadata.appId &&
      !user.isArchived &&
      !user.profiles.local.email.verified &&
      user.profiles.local.email.value === handleOf(path.text('email')) &&
      !credentials.get(user.id)?.needsOnboarding
    const isSent = isWaiting && mailLimit.allows(user.id)
    if (isSent) mailLink(call, user)
    return { success: isSent || session.userID !== user?.id }
  },
}

interface Proof {
  readonly appId: number
  readonly email: string
  readonly isPhoneShell?: unknown
  readonly password: string
  readonly token: string
}

export const emailAddressMutations: Mutations = {
  /**
   * The user needs both the mailed link and the password, to prove that the address belongs to the account. The user is
   * then signed in.
   */
  VerifyEmail: ({ appId, email, isPhoneShell, password, token }: Proof, caller) => {
    const { edition, host } = caller
    const { records } = host
    const link = records.emailLinks.read(token) ?? refuse('invalidToken')
    const user = records.users.get(link.userID) ?? refuse('invalidToken')
    const known = user.profiles.local.email
    const isOfLink = link.email === handleOf(email) && link.email === known.value
    if (!isOfLink || user.isArchived || user.appID !== appId || appId !== edition.metadata.appId) {
      refuse('invalidToken')
    }
    if (known.verified) refuse('alreadyVerified')
    if (link.until < Date.now()) refuseAs(['tokenExpired'], { context: { limit: link.until } })
    if (!password) refuse('passwordRequired')
    refuseExpired(checkPassword(records, user.id, password, 'invalidPassword'))

    const changed = proveHandle(host, user, 'email')
    caller.session = host.sessions.signIn(caller.session, user.id, Boolean(isPhoneShell))
    return { user: shownUser(records, changed) }
  },
}
