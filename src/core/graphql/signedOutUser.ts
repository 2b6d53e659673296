import { emptyKyc } from '../../../contract/emptyKyc'
import { ACCOUNT_STATUS, SUB_ACCOUNT_TYPE } from '../../../contract/enumerations'
import type { User, UserAccount } from '../../../contract/records'
import { localFields } from './makeCache'

/** Default values for the fields of a new account that the host leaves out. */
export const defaultUserAccount: UserAccount = {
  __typename: 'UserAccount',
  id: 0,
  accountID: 0,
  userID: 0,
  accountName: 'Primary',
  accountNum: '•••••0000',
  accountStatusID: ACCOUNT_STATUS.APPROVED,
  accountTypeID: SUB_ACCOUNT_TYPE.PRIMARY,
  exAccountID: 0,
  isDebit: false,
  kycStatusInt: 0,
  kycUrl: '',
  balances: [],
  transactions: [],
  ...localFields.UserAccount,
}

const proof = { verified: false, preverified: false }

export const signedOutUser = (countryCode: string): User => ({
  __typename: 'User',
  id: 0,
  userID: 0,
  publicID: '',
  appID: 0,
  orgId: 0,
  userTypeID: 0,
  name: ['', '', ''],
  accounts: [defaultUserAccount],
  activeAccount: defaultUserAccount,
  address: {
    __typename: 'UserAddress',
    countryCode,
    line1: '',
    line2: '',
    locality: '',
    postcode: '',
    region: '',
  },
  auth: {
    __typename: 'UserAuth',
    pin: { __typename: 'UserPin', created: false, status: false },
    ...localFields.UserAuth,
  },
  created: '',
  currency: 'USD',
  documents: {
    __typename: 'UserDocuments',
    id: 0,
    documentsUploaded: false,
    identificationCards: [],
    signatures: [],
    verificationPhotos: [],
  },
  isAdmin: false,
  isArchived: false,
  isPreverifiedSkipped: true,
  kyc: emptyKyc,
  lawData: null,
  localesPreferred: [],
  needsPasswordUpdate: false,
  ofacLocked: false,
  profiles: {
    __typename: 'UserProfiles',
    local: {
      __typename: 'LocalProfile',
      email: { __typename: 'EmailProfile', value: '', ...proof },
      phone: {
        __typename: 'PhoneProfile',
        value: '',
        number: '',
        countryCode: '',
        countryCallingCode: '',
        ...proof,
      },
      photos: { __typename: 'PhotoProfile', jpeg: '' },
    },
  },
  userApproved: false,
})
