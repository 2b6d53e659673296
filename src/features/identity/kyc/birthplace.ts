import type { KycAnswers } from './KycAnswers'

/** The state of birth of users who were born outside Mexico. */
const foreigner = 'FOR'

export const valuesOfBirthCountry = (
  countryOfBirth: string,
  stateOfBirth: string,
): Pick<KycAnswers, 'countryOfBirth' | 'stateOfBirth'> => ({
  countryOfBirth,
  stateOfBirth: countryOfBirth !== 'MX' ? foreigner : stateOfBirth === foreigner ? '' : stateOfBirth,
})
