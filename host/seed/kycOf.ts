import { emptyKyc } from '../../contract/emptyKyc.ts'
import type { UserKYC } from '../../contract/generated/schema.ts'
import type { Name } from '../../editions/InventedPeople.ts'

interface Life {
  readonly dateOfBirth: string
  readonly employerName?: string
  /** Ids from the lists in the sign-up. */
  readonly natureOfWork: number
  readonly sourceOfFunds: number
  readonly taxNumber?: string
  readonly home: readonly [street: string, neighbourhood: string]
}

const familyHome = ['5 Kamagong Street', 'Barangay Ilang-Ilang'] as const

/** By the first name. */
const lives: Readonly<Record<string, Life>> = {
  Ana: {
    dateOfBirth: '1991-04-12',
    employerName: 'Bayside Garments Corp.',
    natureOfWork: 13,
    sourceOfFunds: 7,
    taxNumber: '555-010-142-000',
    home: familyHome,
  },
  Luz: { dateOfBirth: '1962-09-03', natureOfWork: 23, sourceOfFunds: 4, home: familyHome },
  Paolo: { dateOfBirth: '2001-12-19', natureOfWork: 29, sourceOfFunds: 3, home: familyHome },
  Grace: {
    dateOfBirth: '1988-07-25',
    employerName: 'Santan Medical Clinic',
    natureOfWork: 15,
    sourceOfFunds: 7,
    taxNumber: '555-010-187-000',
    home: ['112 Dapdap Road', 'Barangay Santan'],
  },
  Jomar: {
    dateOfBirth: '1994-02-08',
    natureOfWork: 5,
    sourceOfFunds: 8,
    home: ['9 Yakal Street', 'Barangay Gumamela'],
  },
}

/** What a user in the Philippines has entered in the sign-up. */
export const kycOf = ([first]: Name): UserKYC => {
  const life = lives[first]
  if (!life) return emptyKyc
  const [line1, line2] = life.home
  return {
    ...emptyKyc,
    cityOfBirth: 'Iloilo City',
    countryOfBirth: 'PH',
    dateOfBirth: `${life.dateOfBirth}T12:00:00.000Z`,
    employerName: life.employerName ?? '',
    nationality: 'PH',
    natureOfWork: String(life.natureOfWork),
    permanentAddress: {
      __typename: 'UserPermanentAddress',
      countryCode: 'PH',
      line1,
      line2,
      locality: 'Iloilo City',
      postcode: '5000',
      regionCode: 'ILI',
    },
    sourceOfFunds: life.sourceOfFunds,
    ssn: life.taxNumber ?? '',
  }
}
