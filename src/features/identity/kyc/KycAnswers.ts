import type { AddressesByCountry } from '../../../ui/addresses/addressFields'

/** The answers to the questions that the host asks in some countries. */
export interface KycAnswers {
  readonly gender: 'M' | 'F' | ''
  /** As "1990-03-31". */
  readonly dateOfBirth: string
  readonly countryOfBirth: string
  /** A Mexican state, or "FOR" for users who were born elsewhere. */
  readonly stateOfBirth: string
  readonly cityOfBirth: string
  readonly nationality: string
  readonly motherMaidenName: string
  readonly employerName: string
  readonly natureOfWork: number | ''
  readonly workPositionLevel: number | ''
  readonly sourceOfFunds: number | ''
  readonly ssn: string
  readonly permanentCountryCode: string
  readonly permanentAddressByCountry: AddressesByCountry
}

export const noKycAnswers: KycAnswers = {
  gender: '',
  dateOfBirth: '',
  countryOfBirth: '',
  stateOfBirth: '',
  cityOfBirth: '',
  nationality: '',
  motherMaidenName: '',
  employerName: '',
  natureOfWork: '',
  workPositionLevel: '',
  sourceOfFunds: '',
  ssn: '',
  permanentCountryCode: '',
  permanentAddressByCountry: {},
}
