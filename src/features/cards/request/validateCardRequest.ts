import { adultBirthDateSchema, digitsOnlySchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { CardRequestInput } from './useCardRequest'

const noon = 12 * 3_600_000

export const validateCardRequest = (input: CardRequestInput) => {
  const earliest = new Date()
  earliest.setFullYear(earliest.getFullYear() - 118)
  const { error, value } = j.validate<{ dateOfBirth: Date; socialSecurityNumber: string }>(
    input,
    j.object({
      dateOfBirth: adultBirthDateSchema().min(earliest).required(),
      socialSecurityNumber: digitsOnlySchema.length(9).required(),
      confirmSocialSecurityNumber: j.any().valid(j.ref('socialSecurityNumber')),
      addressConfirmed: j.boolean().invalid(false),
    }),
  )
  if (error) return { error }
  const { dateOfBirth, socialSecurityNumber } = value
  // At noon in UTC, it is the same date in nearly every time zone.
  return { error: null, value: { dob: dateOfBirth.getTime() + noon, ssn: socialSecurityNumber } }
}
