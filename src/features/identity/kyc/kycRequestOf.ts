import { normalizeDateToNoonUtc } from '../../../locale/formats/normalizeDateToNoonUtc'
import { emptyAddress } from '../../../ui/addresses/addressFields'
import type { KycAnswers } from './KycAnswers'

/**
 * The answers as the host expects them. Dates and numbers can't be empty texts, so they are left out if there is no
 * answer.
 */
export const kycRequestOf = (answers: KycAnswers) => {
  const { dateOfBirth, permanentAddressByCountry, permanentCountryCode: countryCode } = answers
  return {
    cityOfBirth: answers.cityOfBirth,
    countryOfBirth: answers.countryOfBirth,
    dateOfBirth: /^\d/.test(dateOfBirth) ? normalizeDateToNoonUtc(dateOfBirth) : dateOfBirth || undefined,
    employerName: answers.employerName,
    gender: answers.gender,
    motherMaidenName: answers.motherMaidenName,
    nationality: answers.nationality,
    natureOfWork: answers.natureOfWork || undefined,
    sourceOfFunds: answers.sourceOfFunds || undefined,
    ssn: answers.ssn,
    stateOfBirth: answers.stateOfBirth,
    workPositionLevel: answers.workPositionLevel || undefined,
    permanentAddress: {
      ...(permanentAddressByCountry[countryCode] ?? emptyAddress),
      countryCode,
      countryCodeForKYCAddressEvaluation: countryCode,
    },
  }
}
