/*
 * Checks the names and the birth date before the account lookup; only the middle name may be
 * empty. A valid result carries the birth date normalized to noon UTC.
 */
import { normalizeDateToNoonUtc } from '../../../locale/formats/normalizeDateToNoonUtc'
import { adultBirthDateSchema, personNameSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { Onboarding } from './onboardingInput'

type Identity = Pick<Onboarding, 'name1' | 'name2' | 'name3' | 'dateOfBirth'>

export const validateIdentity = ({ dateOfBirth, name1, name2, name3 }: Identity): Checked<Identity> => {
  const schema = j.object<Identity>({
    name1: personNameSchema.required(),
    name2: personNameSchema.allow(''),
    name3: personNameSchema.required(),
    dateOfBirth: adultBirthDateSchema().required(),
  })
  // The caller passes the whole shared input, so naming the fields here keeps its other values out
  // of the check.
  const { error, value } = j.validate<Identity>({ dateOfBirth, name1, name2, name3 }, schema)
  return error
    ? { error }
    : { error: null, value: { ...value, dateOfBirth: normalizeDateToNoonUtc(dateOfBirth) } }
}
