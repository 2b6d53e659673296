import type { KycAnswers } from './KycAnswers'

/** Whoever was born outside Mexico has no Mexican state of birth. */
const foreigner = 'FOR'

export const valuesOfBirthCountry = (
  countryOfBirth: string,
  stateOfBirth: string,
): Pick<KycAnswers, 'countryOfBirth' | 'stateOfBirth'> => ({
  countryOfBirth,
  stateOfBirth: countryOfBirth !== 'MX' ? foreigner : stateOfBirth === foreigner ? '' : stateOfBirth,
})
