/** Signs users in and out, and checks passwords for other calls. */

import { handleOf } from '../../contract/phoneNumbers.ts'
import { wrongPasswordsPerHour } from '../../contract/terms.ts'
import { shownUser } from '../records/clientRecords.ts'
import { userWithHandle } from '../records/findUsers.ts'
import type { Credential, Records } from '../records/Records.ts'
import { isSecretOf } from '../records/secrets.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'
import type { OpenCalls } from '../transport/restCalls.ts'

const hour = 3_600_000
const failuresPerDay = 15

interface SignInArguments {
  readonly appId: number
  /** An e-mail address, or calling code, "-" and number. Stored credentials have the number without "-". */
  readonly handle: string
  readonly isPhoneShell?: unknown
  readonly password: string
  readonly type?: 'EMAIL' | 'PHONE' | null
}

export const signInMutations: Mutations = {
  SignIn: ({ appId, handle, isPhoneShell, password, type }: SignInArguments, caller) => {
    const { edition, host } = caller
    if (appId !== edition.metadata.appId) refuse('appId')
    const user = userOfCredentials(host.records, { appId, handle, password, type })
    caller.session = host.sessions.signIn(caller.session, user.id, Boolean(isPhoneShell))
    return { user: shownUser(host.records, user) }
  },

  /**
   * A phone may have been asleep while its user closed the account elsewhere. It learns here why its session has ended.
   */
  CheckAuthentication: (_: unknown, caller) => {
    const { records } = caller.host
    if (records.users.get(caller.session.formerUserID ?? 0)?.isArchived) refuse('userArchived')
    return { user: shownUser(records, signedInUser(caller)) }
  },

  /** Also succeeds if the session has already ended. */
  SignOut: (_: unknown, caller) => {
    const { host, session } = caller
    if (session.userID !== 0) {
      host.sessions.end(session)
      caller.session = host.sessions.open(session.appID)
    }
    return {}
  },
}

export const signInCalls: OpenCalls = {
  /** Returns whose credentials these are, before a phone stores them. Doesn't sign the user in. */
  'POST /server/user/get/id': ({ body, edition, host }) => {
    const input = body.part('input')
    const { appId } = edition.metadata
    if (input.integer('appId') !== appId) refuse('appId')
    const credentials = { appId, handle: input.text('handle'), password: input.password('password') }
    return { userID: userOfCredentials(host.records, credentials).id }
  },
}

/** Returns the user with these credentials. Refuses all others, and counts wrong passwords. */
const userOfCredentials = (records: Records, { appId, handle, password, type }: SignInArguments) => {
  const isEmail = handle.includes('@')
  if (type === 'PHONE' && isEmail) refuse('emailInPhone')
  if (type === 'EMAIL' && !isEmail) refuse('phoneInEmail')
  const [, callingCode = '', number = handle] = (type === 'PHONE' && /^([^-]*)-(.*)$/.exec(handle)) || []
  if (!isEmail && !/\d/.test(number)) refuse('emptyPhone')

  const user =
    userWithHandle(records, appId, handleOf(number, callingCode)) ?? refuse(isEmail ? 'email' : 'phone')
  if (user.isArchived) refuse('userArchived')
  const credential = checkPassword(records, user.id, password)
  if (credential.needsOnboarding) refuse('needToOnboard')
  refuseExpired(credential)
  return user
}

/** Refuses a wrong password. After too many wrong ones it refuses every password for a while. */
export const checkPassword = (records: Records, userID: number, password: string, key = 'password') => {
  const credential = records.credentials.get(userID) ?? refuse(key)
  refuseTooManyFailures(credential)
  const { earlierHashes = [], passwordHash } = credential
  const isRight = [passwordHash, ...earlierHashes].some((hash) => isSecretOf(hash, password))
  const failures = isRight ? [] : [...credential.failures, Date.now()]
  records.credentials.set(userID, { ...credential, failures })
  return isRight ? credential : refuse(key)
}

export const refuseExpired = ({ temporaryUntil }: Credential) => {
  if (temporaryUntil && temporaryUntil < Date.now()) refuse('expiredTempPassword')
}

const refuseTooManyFailures = ({ failures }: Credential) => {
  const since = (period: number) => failures.filter((at) => at > Date.now() - period).length
  if (since(24 * hour) >= failuresPerDay) refuse('rateLimitExceededDay')
  if (since(hour) >= wrongPasswordsPerHour) refuse('rateLimitExceededHour')
}
