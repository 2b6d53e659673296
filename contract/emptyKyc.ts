import type { UserKYC } from './generated/schema.ts'

/** For users who have not told us any of this yet. */
export const emptyKyc: UserKYC = {
  __typename: 'UserKYC',
  cityOfBirth: '',
  countryOfBirth: '',
  dateOfBirth: null,
  employerName: '',
  gender: '',
  idScan: { __typename: 'UserKYCIDScan', status: 0, token: '', url: '' },
  motherMaidenName: '',
  nationality: '',
  natureOfWork: '',
  occupation: '',
  permanentAddress: {
    __typename: 'UserPermanentAddress',
    countryCode: '',
    line1: '',
    line2: '',
    locality: '',
    postcode: '',
    regionCode: '',
  },
  sourceOfFunds: 0,
  ssn: '',
  stateOfBirth: '',
  workPositionLevel: 0,
}
