/*
 * Builds the validation of the identity questions for one country. Mexico adds the state of birth
 * to the shared answers, the Philippines check a longer list, and other countries accept anything.
 * For the Philippines, two rules also depend on the answers themselves: the address follows the
 * permanent country, and the position level is only required for some kinds of work. The schema
 * must therefore be built again when one of these answers changes.
 */
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { getCountryData } from '../../../locale/addresses/countryData'
import { addressSchemasByCountry } from '../../../ui/addresses/addressSchemas'
import {
  adultBirthDateSchema,
  nonEmptyStringSchema,
  nonNumericStringSchema,
} from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { KycAnswers } from './KycAnswers'
import { fundSources, natureOfWorkNeedsPositionLevel, workNatures, workPositionLevels } from './kycOptions'

const idOf = (options: readonly { readonly id: number }[]) =>
  j
    .number()
    .valid(...options.map(({ id }) => id))
    .required()

/** The answers that a country requires. In countries without questions, anything is valid. */
export const kycSchemaOf = (
  countryCode: string,
  { natureOfWork, permanentCountryCode }: KycAnswers,
  edition: Pick<EditionMetadata, 'hasPartnerCountries'>,
) => {
  const country = j
    .string()
    .valid(...getCountryData(edition).keys())
    .required()
  const common = {
    countryOfBirth: country,
    dateOfBirth: adultBirthDateSchema().required(),
    gender: j.string().valid('M', 'F').required(),
    natureOfWork: idOf(workNatures),
  }
  // unknown() accepts keys that aren't listed, so answers to questions that only other countries
  // ask don't fail.
  if (countryCode === 'MX')
    return j.object({ ...common, stateOfBirth: nonEmptyStringSchema.required() }).unknown()
  if (countryCode !== 'PH') return j.any()
  // The employer and the ssn may stay empty, but an ssn of 1 to 4 characters fails. A permanent
  // country without its own address schema accepts any address object.
  return j
    .object({
      ...common,
      cityOfBirth: nonEmptyStringSchema.required(),
      employerName: j.string().trim().allow(''),
      motherMaidenName: nonNumericStringSchema.trim().required(),
      nationality: country,
      permanentAddress: (addressSchemasByCountry[permanentCountryCode] ?? j.object().unknown()) as ReturnType<
        typeof j.object
      >,
      sourceOfFunds: idOf(fundSources),
      ssn: j.string().min(5).allow(''),
      workPositionLevel: natureOfWorkNeedsPositionLevel(natureOfWork) ? idOf(workPositionLevels) : j.any(),
    })
    .unknown()
}
