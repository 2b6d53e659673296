import { randomUUID } from 'node:crypto'
import { emptyKyc } from '../../contract/emptyKyc.ts'
import { ALERT_TRANSACTION_TYPE } from '../../contract/enumerations.ts'
import type { UserAddress, UserProfiles } from '../../contract/generated/schema.ts'
import type { UserRecord } from './Records.ts'

export interface Contact {
  readonly email?: string
  readonly phoneCallingCode?: string
  readonly phoneNumber?: string
  readonly phoneCountryCode?: string
}

export const profilesOf = (contact: Contact): UserProfiles => ({
  __typename: 'UserProfiles',
  local: {
    __typename: 'LocalProfile',
    email: {
      __typename: 'EmailProfile',
      value: contact.email ?? '',
      verified: contact.email !== undefined,
      preverified: false,
    },
    phone: {
      __typename: 'PhoneProfile',
      value: `${contact.phoneCallingCode ?? ''}${contact.phoneNumber ?? ''}`,
      number: contact.phoneNumber ?? '',
      countryCode: contact.phoneCountryCode ?? '',
      countryCallingCode: contact.phoneCallingCode ?? '',
      verified: contact.phoneNumber !== undefined,
      preverified: false,
    },
    photos: { __typename: 'PhotoProfile', jpeg: '' },
  },
})

export const addressOf = (address: Partial<UserAddress>): UserAddress => ({
  __typename: 'UserAddress',
  countryCode: '',
  line1: '',
  line2: '',
  locality: '',
  postcode: '',
  region: '',
  ...address,
})

/**
 * A user with the given fields, and default values for all others. With `id` 0 it is a visitor who is not signed in.
 */
export const newUser = (given: Partial<UserRecord> & { readonly id: number }): UserRecord => ({
  __typename: 'User',
  userID: given.id,
  publicID: given.id === 0 ? '' : randomUUID(),
  appID: 0,
  orgId: 0,
  userTypeID: 0,
  name: ['', '', ''],
  address: addressOf({}),
  banks: [],
  payCards: [],
  created: '',
  currency: 'USD',
  documents: {
    __typename: 'UserDocuments',
    id: given.id,
    documentsUploaded: false,
    identificationCards: [],
    signatures: [],
    verificationPhotos: [],
  },
  isAdmin: false,
  isArchived: false,
  kyc: emptyKyc,
  lawData: null,
  localesPreferred: [],
  needsPasswordUpdate: false,
  notificationSettings: Object.values(ALERT_TRANSACTION_TYPE).map((id) => ({
    __typename: 'NotificationSetting',
    id,
    notificationTypeID: id,
    isActive: true,
    method: 'email',
  })),
  ofacLocked: false,
  pin: { created: false, status: false },
  profiles: profilesOf({}),
  userApproved: false,
  ...given,
})
