/** Changes and verifies the mobile number of an existing account. */

import { readPhoneNumber } from '../../contract/phoneNumbers.ts'
import type { Caller } from '../Host.ts'
import { tellOwner } from '../outbox/Outbox.ts'
import { changeHandle, proveHandle } from '../records/changeHandle.ts'
import { shownUser } from '../records/clientRecords.ts'
import { ownerOfHandle } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import { Fields } from '../transport/Fields.ts'
import { type Mutations, signedInUser } from '../transport/graphqlCalls.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCalls } from '../transport/restCalls.ts'
import { checkPassword } from './signIn.ts'
import { localesOf } from './signUp.ts'

/**
 * Replaces the phone number of a signed-in user after a password check and texts a code to the new
 * number; two mutations send the code again and check it. Codes are kept under this purpose and
 * the user's id, so creating and using one must name the same pair. Both mutations first go
 * through `userOfPhone`, which ties the request to the number now on record.
 */
const purpose = 'mobile-number'

const sendCode = (
  { edition, host }: Caller,
  { id, localesPreferred, profiles }: UserRecord,
  input: Fields,
) => {
  const displayCode = host.records.sentCodes.create(purpose, id)
  const addressee = {
    edition,
    to: profiles.local.phone.value,
    locales: [...localesPreferred, ...localesOf(input)],
  }
  host.outbox.text(addressee, 'Mobile_Verification_Code', { displayCode })
}

export const mobileNumberCalls: SignedInCalls = {
  'POST /server/user/change-phone': (call) => {
    const { body, host, user } = call
    const { callingCode, countryCode, nationalNumber, phone } =
      readPhoneNumber(body.text('newPhoneNumber'), body.text('newPhoneCountryCallingCode')) ??
      refuse('newPhoneNumber')
    if (phone === user.profiles.local.phone.value) refuse('newPhone')
    checkPassword(host.records, user.id, body.password('password'))
    // Counted before anything changes, so a refusal here leaves the old number in place.
    host.records.textLimit.count(user.id)
    if (ownerOfHandle(host.records, user.appID, phone)) refuse('newPhoneExists')

    // Runs before the change, with the record that still holds the old number.
    tellOwner(host.outbox, user, ['Mobile_Number_Changed', 'Mobile_Number_Changed'])
    const changed = changeHandle(host, user, 'phone', {
      phoneCallingCode: callingCode,
      phoneCountryCode: countryCode,
      phoneNumber: nationalNumber,
    })
    // Needs the changed record: `sendCode` reads the number from the profile, so passing `user`
    // would text the old one.
    sendCode(call, changed, body)
  },
}

interface PhoneOfUser {
  readonly phone: string
  readonly userId: number
}

/**
 * The session's user. Refuses `phone` if it is no longer the user's number: another window may have changed it, and a
 * code for the old number verifies nothing.
 */
const userOfPhone = (caller: Caller, { phone, userId }: PhoneOfUser) => {
  const user = signedInUser(caller, userId)
  // The first test refuses an empty phone, which would otherwise match an account whose number is
  // empty too.
  return phone && phone === user.profiles.local.phone.value ? user : refuse('tokenInvalid')
}

export const mobileNumberMutations: Mutations = {
  RequestMobileCode: (given: PhoneOfUser, caller) => {
    const user = userOfPhone(caller, given)
    // Counts under the same key as the change call, so one change and two requests here add up to
    // three.
    caller.host.records.textLimit.count(user.id)
    sendCode(caller, user, new Fields(given))
    return {}
  },

  ConfirmMobileCode: (given: PhoneOfUser & { readonly code: string }, caller) => {
    const { host } = caller
    const user = userOfPhone(caller, given)
    const problem = host.records.sentCodes.use(purpose, user.id, given.code)
    // `proveHandle` runs only if `use` reports no problem; otherwise the problem itself is the key
    // of the refusal.
    return problem ? refuse(problem) : { user: shownUser(host.records, proveHandle(host, user, 'phone')) }
  },
}
