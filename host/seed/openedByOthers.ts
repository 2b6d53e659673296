import type { Edition } from '../../editions/editions.ts'
import type { Name } from '../../editions/InventedPeople.ts'
import { temporaryPasswordLifetime } from '../calls/onboarding.ts'
import { mailTo, type Outbox } from '../outbox/Outbox.ts'
import type { Records } from '../records/Records.ts'
import { hashOf } from '../records/secrets.ts'
import { addUser, emailOf } from './addUser.ts'

const temporaryPassword = 'Welcome-482913'

interface Person {
  readonly name: Name
  readonly dateOfBirth: string
  readonly last4SSN: string
  readonly isPasswordExpired?: boolean
}

const people: readonly Person[] = [
  { name: ['Marisol', 'Vega', 'Campos'], dateOfBirth: '1990-03-31', last4SSN: '4821' },
  { name: ['Dexter', '', 'Hale'], dateOfBirth: '1984-11-05', last4SSN: '7350', isPasswordExpired: true },
]

/** Adds users whose accounts were opened by an employer or a law firm, and who have not taken them over yet. */
export const addAccountsOpenedByOthers = (records: Records, outbox: Outbox, edition: Edition) => {
  for (const [index, { dateOfBirth, isPasswordExpired, last4SSN, name }] of people.entries()) {
    const user = addUser(records, {
      edition,
      name,
      country: 'US',
      currency: 'USD',
      phoneNumber: `212555013${index}`,
    })
    const { local } = user.profiles
    const isVouchedFor = { verified: false, preverified: true }
    records.changeUser(user.id, {
      kyc: { ...user.kyc, dateOfBirth: `${dateOfBirth}T12:00:00.000Z` },
      profiles: {
        ...user.profiles,
        local: {
          ...local,
          email: { ...local.email, ...isVouchedFor },
          phone: { ...local.phone, ...isVouchedFor },
        },
      },
    })
    records.credentials.set(user.id, {
      passwordHash: hashOf(temporaryPassword),
      temporaryUntil: isPasswordExpired ? Date.now() - 86_400_000 : Date.now() + temporaryPasswordLifetime,
      needsOnboarding: true,
      failures: [],
      last4SSN,
    })
    mailTo(outbox, user, 'New_Card_App_Account_Created', { email: emailOf(name), temporaryPassword })
  }
}
