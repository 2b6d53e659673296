/**
 * The steps of a sign-up: the user enters an e-mail address and a phone number, verifies one of them, and gets an
 * account.
 */

import { emptyKyc } from '../../contract/emptyKyc.ts'
import { SUB_ACCOUNT_TYPE } from '../../contract/enumerations.ts'
import type { UserKYC } from '../../contract/generated/schema.ts'
import { needsApproval } from '../../contract/needsApproval.ts'
import { needsKyc } from '../../contract/needsKyc.ts'
import { handleOf, readPhoneNumber } from '../../contract/phoneNumbers.ts'
import type { Caller } from '../Host.ts'
import { addAccount } from '../records/addAccount.ts'
import { takeHandle } from '../records/changeHandle.ts'
import { shownUser } from '../records/clientRecords.ts'
import { ownerOfHandle, userWithHandle } from '../records/findUsers.ts'
import { addressOf, newUser, profilesOf } from '../records/newUser.ts'
import type { Claim, Proved } from '../records/SignUpClaims.ts'
import { hashOf } from '../records/secrets.ts'
import { Fields } from '../transport/Fields.ts'
import type { Mutations } from '../transport/graphqlCalls.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import { refuseBirthDate } from '../transport/refuseBirthDate.ts'
import { sentNameOf } from '../transport/sentNameOf.ts'
import { refuseUnfitPassword } from './passwords.ts'

/**
 * Turns a visitor into a user through claims kept in `signUpClaims`. A claim joins an e-mail
 * address and a phone number within one app; a texted code or a mailed link then proves one of the
 * two. `SignUp` reads all the data again, asks `provedBy` which handles are proved, and creates
 * the user with credentials and a primary account. The steps before it leave the session alone, so
 * each request has to carry its own handles.
 */
interface Input {
  readonly input: unknown
}

export const isEmailAddress = (text: string) => /^\S+@\S+\.\S+$/.test(text)

const phoneOf = (input: Fields) =>
  readPhoneNumber(input.text('phoneNumber'), input.text('phoneCountryCallingCode')) ?? refuse('phoneNumber')

/** The owner of the codes of a sign-up, which has no user id yet. */
const codeOwner = (caller: Caller, phone: string) => `${caller.edition.metadata.appId}:${phone}`

/**
 * Claims, codes and handles are kept by app id, so input meant for another edition must not get in
 * here.
 */
const refuseForeignEdition = (input: Fields, { edition }: Caller) => {
  if (input.integer('appId') !== edition.metadata.appId) refuse('appId')
}

/** Refuses an address or number that another user has verified. Unverified ones don't count: anybody can type any. */
const refuseTaken = ({ host }: Caller, { appID, email, phone }: Claim) => {
  // The e-mail address is looked up first. If both handles are taken, the user hears about the
  // address.
  for (const handle of [email, phone]) {
    const owner = ownerOfHandle(host.records, appID, handle)
    if (!owner) continue
    if (owner.isArchived) refuse('userArchived')
    // One owner may have both handles; the address is then the one reported.
    refuse(owner.profiles.local.email.value === email ? 'emailExists' : 'phoneExists')
  }
}

/**
 * Takes verified handles away from accounts that have not verified them. Refuses an unverified one that another account
 * has.
 */
const takeHandles = ({ host }: Caller, claim: Claim, proved: Proved) => {
  for (const key of ['email', 'phone'] as const) {
    // `claimOf` has already refused handles that somebody has verified, so a holder found here
    // hasn't verified this one.
    const isHeld = userWithHandle(host.records, claim.appID, claim[key]) !== undefined
    // For example, with only the e-mail address proved, the address can be taken from another
    // account, but the phone number must be free.
    if (isHeld && !proved[key]) refuseAs([key === 'email' ? key : 'phoneNumber'], { type: 'any.unverified' })
    // The new user has no id yet, so 0 is passed.
    takeHandle(host, { appID: claim.appID, id: 0 }, key, claim[key])
  }
}

/** Reads the e-mail address and the phone number of a sign-up. Refuses them if another user has verified them. */
const claimOf = (input: Fields, caller: Caller): Claim => {
  refuseForeignEdition(input, caller)
  const { appCountries, appId } = caller.edition.metadata
  if (!appCountries.includes(input.text('countryCode'))) refuseAs(['countryCode'], { type: 'any.only' })
  if (!/^[A-Z]{3}$/.test(input.text('currencyCode'))) refuseAs(['currencyCode'], { type: 'any.only' })
  // The claim is stored with the form that `handleOf` returns. `SignUpVerifyEmail` applies the
  // same function before it looks for the claim.
  const email = handleOf(input.text('email'))
  if (!isEmailAddress(email)) refuse('email')
  const claim = { appID: appId, email, phone: phoneOf(input).phone }
  refuseTaken(caller, claim)
  return claim
}

/**
 * Accepts one locale or a list, and returns an empty list if there is none.
 */
export const localesOf = (input: Fields) => [input.value('localesPreferred') ?? []].flat().map(String)

/**
 * The limit counts by phone number, because there is no user yet. It is counted first: if that
 * throws, no code is created and no text goes out. `SignUpConfirmMobileCode` must use the same
 * purpose and `codeOwner`, or it won't find the code.
 */
const sendCode = (caller: Caller, phone: string, locales: readonly string[]) => {
  caller.host.records.textLimit.count(phone)
  const displayCode = caller.host.records.sentCodes.create('sign-up', codeOwner(caller, phone))
  caller.host.outbox.text({ edition: caller.edition, to: phone, locales }, 'Mobile_Verification_Code', {
    displayCode,
  })
}

export const signUpMutations: Mutations = {
  SignUpClaimCredentials: (given: Input, caller) => {
    const input = new Fields(given.input)
    const claim = claimOf(input, caller)
    // Stored before the text goes out, so that the claim is there when the code comes back.
    caller.host.records.signUpClaims.claim(claim)
    sendCode(caller, claim.phone, localesOf(input))
    return { success: true }
  },

  // Sends a code for the number alone. It neither makes a claim nor looks for one, and doesn't
  // check whether the number is taken.
  SignUpRequestMobileCode: (given: Input, caller) => {
    const input = new Fields(given.input)
    refuseForeignEdition(input, caller)
    sendCode(caller, phoneOf(input).phone, localesOf(input))
    return { success: true }
  },

  SignUpConfirmMobileCode: (given: Input, caller) => {
    const input = new Fields(given.input)
    refuseForeignEdition(input, caller)
    const { phone } = phoneOf(input)
    const code = input.text('confirmCode')
    const { sentCodes, signUpClaims } = caller.host.records
    const problem = sentCodes.use('sign-up', codeOwner(caller, phone), code)
    if (problem) refuse(problem)
    // Reached only if `use` has found no problem with the code, so a wrong one proves nothing.
    signUpClaims.prove(caller.edition.metadata.appId, phone, code)
    return { success: true }
  },

  SignUpSendEmailVerification: (given: Input, caller) => {
    const input = new Fields(given.input)
    const claim = claimOf(input, caller)
    const { outbox, records } = caller.host
    // Input that `claimOf` refuses doesn't count towards the limit.
    records.mailLimit.count(claim.email)
    records.signUpClaims.claim(claim)
    // Only these fields go into the link. Whatever else the input holds, such as locales, stays
    // out of it.
    const names = [
      'appId',
      'email',
      'countryCode',
      'currencyCode',
      'phoneCountryCallingCode',
      'phoneNumber',
      'type',
    ]
    const data = JSON.stringify(Object.fromEntries(names.map((name) => [name, input.value(name)])))
    const token = records.signUpClaims.issueToken(claim)
    // The JSON text contains quotes and may contain slashes, so it has to be encoded to stay one
    // segment of the path.
    const link = `${caller.url}/user/sign-up/verify-email/token/${token}/data/${encodeURIComponent(data)}`
    const addressee = { edition: caller.edition, to: claim.email, locales: localesOf(input) }
    outbox.email(addressee, 'User_Verify_Email_Sign_Up', { link })
    return { success: true }
  },

  SignUpVerifyEmail: ({ appId, email, token }: { appId: number; email: string; token: string }, caller) => {
    if (appId !== caller.edition.metadata.appId) refuse('appId')
    const { signUpClaims } = caller.host.records
    const link = signUpClaims.proveByToken(appId, handleOf(email), token) ?? refuse('invalidToken')
    const isTaken = ownerOfHandle(caller.host.records, appId, link.claim.email) !== undefined
    // Asked before the expiry, so that somebody who opens an old link after signing up learns that
    // the account exists, and not that the link is too old.
    if (link.hasAccount || isTaken) refuse('emailExists')
    // The refusal carries the time at which the link ended.
    if (link.until < Date.now()) refuseAs(['tokenExpired'], { context: { limit: link.until } })
    return { success: true }
  },

  SignUp: (given: Input, caller) => {
    const input = new Fields(given.input)
    const { edition, host } = caller
    const { records } = host
    const claim = claimOf(input, caller)
    const proved = records.signUpClaims.provedBy(claim, input.optionalText('verification'))
    // One proved handle is enough. The other is stored as unverified.
    if (!proved.email && !proved.phone) refuse('tokenExpired')

    const name = sentNameOf(input)
    const password = input.password('password')
    refuseUnfitPassword('password', password)
    const address = input.part('address')
    const countryCode = input.text('countryCode')
    const line1 = neededText(address, 'line1', 'address')
    // Where the country needs no KYC, `kyc` isn't read at all, and the search for a known person
    // is skipped too.
    const kyc = needsKyc(countryCode) ? kycOf(input.part('kyc')) : undefined
    if (kyc && isKnownPerson(caller, name, kyc.dateOfBirth)) refuse('blockedForNameAndDOBMatch')

    // From here on other accounts can change. The checks of name, password, address and KYC come
    // earlier, so a mistake there costs nobody a handle.
    takeHandles(caller, claim, proved)

    // The claim holds the phone number as one text, but the profile needs its parts, so it is read
    // again.
    const { callingCode, countryCode: phoneCountryCode, nationalNumber } = phoneOf(input)
    const profiles = profilesOf({
      email: claim.email,
      phoneCallingCode: callingCode,
      phoneCountryCode,
      phoneNumber: nationalNumber,
    })
    const { email, phone } = profiles.local
    // `emptyKyc` comes first, so fields that weren't given keep their empty values; without KYC
    // the record is entirely `emptyKyc`. The `verified` flags are set last, from what was proved
    // for this claim.
    const user = newUser({
      id: records.newID(),
      appID: claim.appID,
      userTypeID: input.integer('type'),
      name,
      address: addressOf({
        countryCode,
        line1,
        line2: address.optionalText('line2'),
        locality: address.optionalText('locality'),
        postcode: address.optionalText('postcode'),
        region: address.optionalText('regionCode'),
      }),
      created: new Date().toISOString(),
      currency: input.text('currencyCode'),
      kyc: { ...emptyKyc, ...kyc },
      localesPreferred: localesOf(input),
      profiles: {
        ...profiles,
        local: {
          ...profiles.local,
          email: { ...email, verified: proved.email },
          phone: { ...phone, verified: proved.phone },
        },
      },
      userApproved: !needsApproval(countryCode, edition.metadata),
    })
    records.users.set(user.id, user)
    // `checkPassword` copies `failures` when it adds a wrong attempt, so the list must exist from
    // the start.
    records.credentials.set(user.id, { passwordHash: hashOf(password), failures: [] })
    addAccount(records, user.id, SUB_ACCOUNT_TYPE.PRIMARY)
    // The claim ends only after the user, the credentials and the account are stored. If one of
    // those steps throws, the claim is still there.
    records.signUpClaims.end(claim, proved)
    // `signIn` returns the session to use from now on, which has to replace the caller's.
    caller.session = host.sessions.signIn(caller.session, user.id, input.flag('isPhoneShell'))
    return { user: shownUser(records, user) }
  },
}

/**
 * An empty text counts as missing. The refusal names the full path, such as ["address", "line1"].
 */
const neededText = (fields: Fields, name: string, ...within: readonly string[]) =>
  fields.optionalText(name) || refuseAs([...within, name], { type: 'any.required' })

const kycOf = (kyc: Fields): Partial<UserKYC> => {
  const needed = (name: string) => neededText(kyc, name, 'kyc')
  // Read ahead of the other fields because the date is checked before the record is put together.
  const dateOfBirth = needed('dateOfBirth')
  refuseBirthDate(new Date(dateOfBirth), 'kyc', 'dateOfBirth')
  // A missing number becomes 0. `natureOfWork` is kept as text, so there 0 turns into an empty
  // text and 3 into "3".
  const numberOf = (name: string) => (kyc.has(name) ? kyc.integer(name) : 0)
  const permanentAddress = kyc.part('permanentAddress')
  return {
    cityOfBirth: kyc.optionalText('cityOfBirth'),
    countryOfBirth: needed('countryOfBirth'),
    dateOfBirth,
    employerName: kyc.optionalText('employerName'),
    gender: needed('gender'),
    motherMaidenName: kyc.optionalText('motherMaidenName'),
    nationality: kyc.optionalText('nationality'),
    natureOfWork: numberOf('natureOfWork') ? String(numberOf('natureOfWork')) : '',
    permanentAddress: {
      __typename: 'UserPermanentAddress',
      countryCode: permanentAddress.optionalText('countryCode'),
      line1: permanentAddress.optionalText('line1'),
      line2: permanentAddress.optionalText('line2'),
      locality: permanentAddress.optionalText('locality'),
      postcode: permanentAddress.optionalText('postcode'),
      regionCode: permanentAddress.optionalText('regionCode'),
    },
    sourceOfFunds: numberOf('sourceOfFunds'),
    ssn: kyc.optionalText('ssn'),
    stateOfBirth: kyc.optionalText('stateOfBirth'),
    workPositionLevel: numberOf('workPositionLevel'),
  }
}

/** Whether this person already has an account. Everybody can have only one in an edition. */
const isKnownPerson = (
  { edition, host }: Caller,
  name: readonly string[],
  dateOfBirth: string | null | undefined,
) => {
  // Ignores case and empty parts: ["Ann", "", "Lee"] equals ["ann", "lee"].
  const plain = (names: readonly string[]) => names.filter(Boolean).join(' ').toLowerCase()
  // Goes through all users, and archived ones count as well. Only the first ten characters of the
  // birth dates are compared, so "1990-05-01T00:00:00Z" matches "1990-05-01".
  return [...host.records.users.values()].some(
    (user) =>
      user.appID === edition.metadata.appId &&
      plain(user.name) === plain(name) &&
      user.kyc.dateOfBirth?.slice(0, 10) === dateOfBirth?.slice(0, 10),
  )
}
