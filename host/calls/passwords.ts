/** Changes a password, or resets a forgotten one with a mailed link or a texted code. */

import { newPassword } from '../../contract/inputLimits.ts'
import { handleOf } from '../../contract/phoneNumbers.ts'
import type { Caller } from '../Host.ts'
import { mailTo, tellOwner } from '../outbox/Outbox.ts'
import { shownUser } from '../records/clientRecords.ts'
import { hasProved, userWithHandle } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import { hashOf } from '../records/secrets.ts'
import type { Mutations } from '../transport/graphqlCalls.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { OpenCalls, SignedInCalls } from '../transport/restCalls.ts'
import { checkPassword } from './signIn.ts'

/**
 * Changes the password of a signed-in user, or replaces a forgotten one. Both ways to reset lead
 * to a ticket of the kind `reset`: the mailed link contains it, and a correct texted code is
 * exchanged for it. `ResetPassword` then reads the ticket, sets the password and signs the user
 * in. It shares the rules for new passwords and `setPassword` with the change call; `setPassword`
 * checks nothing itself, so its callers must have done so.
 */
export const refuseUnfitPassword = (key: string, password: string) => {
  // The type tells which rule failed. The name stays null for the two length rules and tells the
  // two patterns apart.
  const refuseFor = (type: string, name: string | null = null) => refuseAs([key], { type, context: { name } })
  if (password.length < newPassword.shortest) refuseFor('string.min')
  if (password.length > newPassword.longest) refuseFor('string.max')
  for (const name of ['requiredCharacters', 'characterWhitelist'] as const) {
    if (!newPassword[name].test(password)) refuseFor('string.pattern.name', name)
  }
}

/** Sets the password, and informs the user. All other sessions, reset links and codes of the user become invalid. */
const setPassword = ({ host, session }: Caller, user: UserRecord, password: string) => {
  const { outbox, records, sessions } = host
  // Replaces the whole credential instead of merging into it, so `needsOnboarding`,
  // `temporaryUntil`, `earlierHashes` and the SSN fields are gone afterwards. This is what
  // completes an onboarding.
  records.credentials.set(user.id, { passwordHash: hashOf(password), failures: [] })
  records.tickets.endAllOf(user.id)
  records.sentCodes.endAllOf(user.id)
  // The session that makes the change is passed along as the one to keep.
  sessions.endOthers(user.id, session)
  tellOwner(outbox, user, ['Password_Changed', 'Password_Changed'])
  return records.changeUser(user.id, { needsPasswordUpdate: false })
}

export const passwordCalls: SignedInCalls = {
  'POST /server/user/change-password': (call) => {
    const { body, user } = call
    const oldPassword = body.password('oldPassword')
    const newPassword = body.password('newPassword')
    checkPassword(call.host.records, user.id, oldPassword, 'oldPassword')
    refuseUnfitPassword('newPassword', newPassword)
    // Compares the typed texts, which is possible only here: what is stored is a hash.
    if (newPassword === oldPassword) refuse('newPassword')
    if (body.value('confirmNewPassword') !== newPassword) refuse('confirmNewPassword')

    setPassword(call, user, newPassword)
  },
}

const sendResetCode = ({ edition, host }: Caller, user: UserRecord) => {
  const to = user.profiles.local.phone.value
  // Counts by phone number, while the calls that verify a number count by user id, so the two
  // counts don't add up. It comes before `create`, so a refused request makes no code.
  host.records.textLimit.count(to)
  const displayCode = host.records.sentCodes.create('reset-password', user.id)
  const addressee = { edition, to, locales: user.localesPreferred }
  host.outbox.text(addressee, 'Reset_Password_Code', { displayCode })
}

export const openPasswordCalls: OpenCalls = {
  'POST /server/user/forgot-password': (call) => {
    const { body, edition, host, url } = call
    // Any method other than `phone` means e-mail. From here on the key names the request field,
    // the profile entry and the field in a refusal.
    const key = body.text('method') === 'phone' ? 'phone' : 'email'
    const handle = handleOf(body.text(key))
    const user = userWithHandle(host.records, edition.metadata.appId, handle) ?? refuse(key)
    if (user.isArchived) refuse('userArchived')
    // An unverified address or number may be mistyped, and let a stranger into the account.
    if (!hasProved(user, handle)) refuseAs([key], { type: 'any.unverified' })
    if (key === 'phone') sendResetCode(call, user)
    else {
      // Counted before the ticket is issued, so a request over the limit leaves no ticket behind.
      host.records.mailLimit.count(handle)
      const link = `${url}/user/${user.id}/reset-password/token/${host.records.tickets.issue(user.id, 'reset')}`
      mailTo(host.outbox, user, 'User_Reset_Password', { link })
    }
    // We don't know yet who is asking, so the answer has only what they have typed.
    return {
      user: { userID: user.id, profiles: { local: { [key]: { value: user.profiles.local[key].value } } } },
    }
  },
}

interface PhoneOfUser {
  readonly phone: string
  readonly userId: number | string
}

/** The user who resets the password by text message. A number that isn't the user's counts as a wrong code. */
const userOfPhone = ({ edition, host }: Caller, { phone, userId }: PhoneOfUser) => {
  const handle = handleOf(phone)
  const user = userWithHandle(host.records, edition.metadata.appId, handle)
  // The id may come as text, so "12" matches user 12, and text that isn't a number matches nobody.
  // An unknown number, another user's id and an unproved number all get the same refusal.
  return user && user.id === Number(userId) && hasProved(user, handle) ? user : refuse('tokenInvalid')
}

interface NewPassword {
  readonly confirmPassword: string
  readonly isPhoneShell?: unknown
  readonly password: string
  readonly token: string
  readonly userId: number
}

export const passwordMutations: Mutations = {
  PasswordForgotPhoneCodeSubmit: ({ code, ...phone }: PhoneOfUser & { readonly code: string }, caller) => {
    const { sentCodes, tickets } = caller.host.records
    const user = userOfPhone(caller, phone)
    // The purpose must be the one that `sendResetCode` stores the code under.
    const problem = sentCodes.use('reset-password', user.id, code)
    return problem ? refuse(problem) : { token: tickets.issue(user.id, 'reset') }
  },

  PasswordForgotPhoneCodeResend: (phone: PhoneOfUser, caller) => {
    // The user is checked before `sendResetCode` runs, so a refused request neither counts nor
    // sends a text.
    sendResetCode(caller, userOfPhone(caller, phone))
    return {}
  },

  /** Accepts the token of a reset, or that of an onboarding after the SSN check. */
  ResetPassword: ({ confirmPassword, isPhoneShell, password, token, userId }: NewPassword, caller) => {
    const { edition, host } = caller
    const { records } = host
    const ticket = records.tickets.read(token, 'reset', 'verified')
    const user = records.users.get(ticket.userID)
    // The ticket decides whose password is set, and the id in the request must agree with it. The
    // comparison is strict: unlike in `userOfPhone`, the text "12" is refused for user 12.
    if (user?.id !== userId || user.appID !== edition.metadata.appId || user.isArchived)
      return refuse('invalidToken')
    // `setPassword` drops `needsOnboarding`, so without this line a mailed or texted reset would
    // skip the SSN check. A `verified` ticket passes because it is issued after that check.
    if (ticket.kind === 'reset' && records.credentials.get(user.id)?.needsOnboarding) refuse('needToOnboard')
    refuseUnfitPassword('password', password)
    if (password !== confirmPassword) refuse('confirmPassword')

    const changed = setPassword(caller, user, password)
    // The caller must carry on with the session that `signIn` returns. Any truthy `isPhoneShell`
    // counts as true, even the text "false".
    caller.session = host.sessions.signIn(caller.session, user.id, Boolean(isPhoneShell))
    return { user: shownUser(records, changed) }
  },
}
