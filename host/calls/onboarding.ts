/**
 * Lets users take over an account that an employer or a law firm has opened for them. The last step is `ResetPassword`.
 */

import { randomInt } from 'node:crypto'
import { mailTo } from '../outbox/Outbox.ts'
import { mostPerHour } from '../records/HourlyLimit.ts'
import type { Credential, UserRecord } from '../records/Records.ts'
import { hashOf } from '../records/secrets.ts'
import { refuse } from '../transport/Refusal.ts'
import type { OpenCall, OpenCalls } from '../transport/restCalls.ts'
import { checkPassword, refuseExpired } from './signIn.ts'

const wrongSSNsAllowed = 5
export const temporaryPasswordLifetime = 14 * 86_400_000

/** People write their own name with and without capitals, accents and apostrophes. */
const plain = (name = '') =>
  name
    .normalize('NFD')
    .replace(/[^\p{Letter}\s]/gu, '')
    .trim()
    .toLowerCase()

const isNameOf = ({ name }: UserRecord, [first, middle, last]: readonly string[]) =>
  plain(name[0]) === plain(first) &&
  plain(name[2]) === plain(last) &&
  (plain(middle) === '' || plain(name[1]) === plain(middle))

/** The user that an onboarding token belongs to, and the user's credentials. */
const onboardingOf = (
  { acceptLanguage = 'en', body, host }: OpenCall,
  ...kinds: readonly ('found' | 'signedIn' | 'verified')[]
) => {
  const token = body.text('token')
  const { records } = host
  const { kind, userID } = records.tickets.read(token, ...kinds)
  const stored = records.users.get(userID) ?? refuse('invalidToken')
  // The employer or law firm has not said which languages the user reads.
  const localesPreferred = acceptLanguage.split(',').map((entry) => entry.replace(/;.*/, '').trim())
  const user = stored.localesPreferred.length > 0 ? stored : { ...stored, localesPreferred }
  const credential = records.credentials.get(userID) ?? refuse('invalidToken')
  const change = (changes: Partial<Credential>) => {
    records.credentials.set(userID, { ...credential, ...changes })
  }
  return { change, credential, kind, records, token, user }
}

/** The temporary passwords that still work when a new one is sent: at least all those of the last hour. */
const goodHashesOf = ({ earlierHashes = [], passwordHash, temporaryUntil = 0 }: Credential) =>
  temporaryUntil > Date.now() ? [passwordHash, ...earlierHashes].slice(0, mostPerHour) : []

export const openOnboardingCalls: OpenCalls = {
  'POST /server/user/onboard/identify-account': ({ body, edition, host }) => {
    const name = [body.text('name1'), body.optionalText('name2'), body.text('name3')]
    const dateOfBirth = body.text('dateOfBirth').slice(0, 10)
    const { credentials, tickets, users } = host.records
    const found = [...users.values()].filter(
      (user) =>
        user.appID === edition.metadata.appId &&
        user.kyc.dateOfBirth?.slice(0, 10) === dateOfBirth &&
        isNameOf(user, name),
    )
    if (found.length === 0) refuse('unableToLocateAccount')
    const user =
      found.find(({ id }) => credentials.get(id)?.needsOnboarding) ?? refuse('userAlreadyOnboarded')
    return { token: tickets.issue(user.id, 'found') }
  },

  'POST /server/user/onboard/verify-credentials': (call) => {
    const { kind, records, token, user } = onboardingOf(call, 'found', 'signedIn', 'verified')
    if (call.body.text('email').toLowerCase() !== user.profiles.local.email.value.toLowerCase())
      refuse('email')
    refuseExpired(checkPassword(records, user.id, call.body.password('password')))
    records.changeUser(user.id, { localesPreferred: user.localesPreferred })
    // A user who returns to this step doesn't have to enter the SSN again.
    return { token: records.tickets.exchange(token, kind === 'found' ? 'signedIn' : kind), userId: user.id }
  },

  'POST /server/user/onboard/send-new-temp-password': (call) => {
    const { change, credential, records, user } = onboardingOf(call, 'found', 'signedIn', 'verified')
    records.mailLimit.count(user.profiles.local.email.value)
    const temporaryPassword = `Welcome-${randomInt(100_000, 1_000_000)}`
    change({
      earlierHashes: goodHashesOf(credential),
      passwordHash: hashOf(temporaryPassword),
      temporaryUntil: Date.now() + temporaryPasswordLifetime,
    })
    mailTo(call.host.outbox, user, 'New_Temporary_Password_Sent', { temporaryPassword })
  },

  'POST /server/user/onboard/verify-last4-ssn': (call) => {
    const { change, credential, records, token } = onboardingOf(call, 'signedIn', 'verified')
    const ssnFailures = credential.ssnFailures ?? 0
    if (ssnFailures >= wrongSSNsAllowed) refuse('tooManyFailedSSNAttempts')
    if (credential.last4SSN !== call.body.text('last4SSN')) {
      change({ ssnFailures: ssnFailures + 1 })
      refuse('incorrectLast4SSN')
    }
    return { token: records.tickets.exchange(token, 'verified') }
  },
}
