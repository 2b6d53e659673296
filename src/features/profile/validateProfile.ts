import type { Schema } from 'joi'
import { currencyCodes } from '../../../contract/currencies'
import { emptyAddress } from '../../ui/addresses/addressFields'
import { addressSchemasByCountry } from '../../ui/addresses/addressSchemas'
import { userNameSchema } from '../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../ui/forms/schemaValidator'
import { localesPreferredSchema } from './localesPreferredSchema'
import type { ProfileValues } from './ProfileValues'

/** The profile as the host expects it. `photo` is only included if it is new. */
export interface ProfileRequest
  extends Omit<ProfileValues, 'addressByCountry' | 'addressCountryCode' | 'photo'> {
  readonly address: Readonly<Record<string, string | null | undefined>>
  readonly photo?: string
  readonly photoDelete: boolean
}

/** The rule for each field of the request. */
type Rules = Readonly<Record<Exclude<keyof ProfileRequest, `photo${string}`>, Schema>>

interface Options {
  /** Accepted as it is, even if today's rules would refuse it. */
  readonly storedName: readonly string[]
  readonly storedPhoto: string
  /** False if the user can only change the language, the currency and the photo. */
  readonly canEditPerson: boolean
  readonly hasReportName: boolean
}

const reportNameSchema = j
  .string()
  .trim()
  .max(100)
  .pattern(/[0-9a-zA-Z@!,]$/)

/** Shows an error if the user has emptied the field. If it is saved empty, the host keeps the old name. */
export const checkReportName = ({ reportName }: ProfileValues) =>
  j.validate({ reportName }, j.object({ reportName: reportNameSchema })).error

/**
 * Checks the fields that the user can change. All others are sent back as they are, even if today's rules would refuse
 * them.
 */
export const validateProfile = (
  values: ProfileValues,
  { canEditPerson, hasReportName, storedName, storedPhoto }: Options,
): Checked<ProfileRequest> => {
  const { addressByCountry, addressCountryCode: countryCode, photo, ...rest } = values
  const nameSchema = userNameSchema.allow(...storedName.filter(Boolean))
  const { currencyCode, localesPreferred, ...personRules }: Rules = {
    currencyCode: j.string().valid(...currencyCodes),
    localesPreferred: localesPreferredSchema,
    address:
      addressSchemasByCountry[countryCode] ?? j.object({ countryCode: j.string().required() }).unknown(),
    name1: nameSchema.required(),
    name2: nameSchema.allow(''),
    name3: nameSchema.required(),
    reportName: hasReportName ? reportNameSchema.allow('') : j.any(),
  }
  return j.validate<ProfileRequest>(
    {
      ...rest,
      address: { ...(addressByCountry[countryCode] ?? emptyAddress), countryCode },
      photoDelete: photo === '' && storedPhoto !== '',
      ...(photo !== '' && photo !== storedPhoto && { photo }),
    },
    j.object({ currencyCode, localesPreferred, ...(canEditPerson && personRules) }).unknown(),
  )
}
