/*
 * Creates one demo person with everything that the host needs for a sign-in and a first account.
 * The country decides the address, the calling code and the default level, and the first name
 * decides the e-mail address. A person is stored only after the check for a duplicate address,
 * under the same user ID in each part of the records.
 */
import { SUB_ACCOUNT_TYPE, USER_TYPE } from '../../contract/enumerations.ts'
import type { Edition } from '../../editions/editions.ts'
import type { Name } from '../../editions/InventedPeople.ts'
import { addAccount } from '../records/addAccount.ts'
import { userWithHandle } from '../records/findUsers.ts'
import { addressOf, newUser, profilesOf } from '../records/newUser.ts'
import type { Records, UserRecord } from '../records/Records.ts'
import { hashOf } from '../records/secrets.ts'

/** The password of every seeded user. */
export const demoPassword = 'Sunny-Kitchen7'
/** Computed only once, because this takes most of the time of a reset. */
const demoPasswordHash = hashOf(demoPassword)

/**
 * NFD splits "é" into "e" and a separate accent, which is then removed, so "José" becomes "Jose".
 */
const withoutAccents = (text: string) => text.normalize('NFD').replace(/\p{Diacritic}/gu, '')

/**
 * Uses the first name alone, so two people with the same first name in one app clash.
 */
export const emailOf = ([first]: Name) => `${withoutAccents(first).toLowerCase()}@example.com`

const addresses = {
  US: { line1: '418 Juniper Street, Apt 3', locality: 'San Antonio', region: 'TX', postcode: '78207' },
  MX: {
    line1: 'Calle Jacaranda 52',
    line2: 'Centro',
    locality: 'Monterrey',
    region: 'NLE',
    postcode: '64010',
  },
  PH: {
    line1: '27 Narra Street',
    line2: 'Barangay Sampaguita',
    locality: 'Quezon City',
    region: 'MAN',
    postcode: '1102',
  },
} as const

const callingCodes = { US: '1', MX: '52', PH: '63' } as const

const highestLevels = { US: 3, MX: 2, PH: 4 } as const

interface NewUser {
  readonly edition: Edition
  readonly name: Name
  readonly country: keyof typeof addresses
  readonly currency: string
  readonly phoneNumber: string
  /**
   * Applied after the defaults, so these values win over them.
   */
  readonly changes?: Partial<UserRecord>
  /** The highest one by default. */
  readonly level?: number
}

/** An approved user with a verified e-mail address and phone and a primary account. */
export const addUser = (
  records: Records,
  { country, currency, edition, name, phoneNumber, changes, level = highestLevels[country] }: NewUser,
) => {
  const email = emailOf(name)
  const user = newUser({
    id: records.newID(),
    appID: edition.metadata.appId,
    userTypeID: USER_TYPE.PERSONAL,
    name,
    address: addressOf({ countryCode: country, ...addresses[country] }),
    created: new Date(Date.now() - 400 * 86_400_000).toISOString(),
    currency,
    profiles: profilesOf({
      email,
      phoneCallingCode: callingCodes[country],
      phoneCountryCode: country,
      phoneNumber,
    }),
    userApproved: true,
    ...changes,
  })
  // Checked before anything is stored, so a clash leaves no half-added person behind.
  if (userWithHandle(records, user.appID, email)) {
    throw new Error(`Two people of ${edition.name} have the address ${email}: give one another first name.`)
  }
  records.users.set(user.id, user)
  records.credentials.set(user.id, { passwordHash: demoPasswordHash, failures: [] })
  // A phone number ending in 0101 and the user ID 1001 give X010101001. The ID at the end keeps
  // the numbers of users with equal last digits apart.
  records.identityCards.set(user.id, {
    type: 'Passport',
    number: `X${phoneNumber.slice(-4)}0${user.id}`,
    expires: `${new Date().getFullYear() + 4}-08-31`,
  })
  records.levels.set(user.id, level)
  addAccount(records, user.id, SUB_ACCOUNT_TYPE.PRIMARY)
  return user
}
