/*
 * Builds the request from the answers, turning some empty choices into undefined and picking one
 * address out of those kept by country.
 */
import { emptyAddress } from '../../locale/addresses/addressFields'
import { normalizeDateToNoonUtc } from '../../locale/formats/calendarDay'
import type { KycAnswers } from './KycAnswers'

/** The answers as the host takes them; what was not answered is left out. */
export const kycRequestOf = (answers: KycAnswers) => {
  // Only the address of the country chosen now is sent, or the empty one if there is none. The
  // country code is set after the spread, so it wins over one in the address.
  const { permanentAddressByCountry, permanentCountryCode: countryCode } = answers
  const { cityOfBirth, countryOfBirth, employerName, gender, motherMaidenName, nationality } = answers
  const { natureOfWork, sourceOfFunds, ssn, stateOfBirth, workPositionLevel } = answers
  // Text that starts with a digit is normalized to noon UTC; other text passes unchanged.
  const { dateOfBirth } = answers
  return {
    cityOfBirth,
    countryOfBirth,
    dateOfBirth: /^\d/.test(dateOfBirth) ? normalizeDateToNoonUtc(dateOfBirth) : dateOfBirth || undefined,
    employerName,
    gender,
    motherMaidenName,
    nationality,
    natureOfWork: natureOfWork || undefined,
    sourceOfFunds: sourceOfFunds || undefined,
    ssn,
    stateOfBirth,
    workPositionLevel: workPositionLevel || undefined,
    permanentAddress: {
      ...(permanentAddressByCountry[countryCode] ?? emptyAddress),
      countryCode,
      countryCodeForKYCAddressEvaluation: countryCode,
    },
  }
}
