import type { Schema } from 'joi'
import { currencyCodes } from '../../../contract/currencies'
import { emptyAddress } from '../../ui/addresses/addressFields'
import { addressSchemasByCountry } from '../../ui/addresses/addressSchemas'
import { userNameSchema } from '../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../ui/forms/schemaValidator'
import { localesPreferredSchema } from './localesPreferredSchema'
import type { ProfileValues } from './ProfileValues'

/** What the host takes; `photo` is there only when it is a new one. */
export interface ProfileRequest
  extends Omit<ProfileValues, 'addressByCountry' | 'addressCountryCode' | 'photo'> {
  readonly address: Readonly<Record<string, string | null | undefined>>
  readonly photo?: string
  readonly photoDelete: boolean
}

/** What the host takes of each field. */
type Rules = Readonly<Record<Exclude<keyof ProfileRequest, `photo${string}`>, Schema>>

interface Options {
  /** Stays as it is, whatever today's rules say of it. */
  readonly storedName: readonly string[]
  readonly storedPhoto: string
  /** Off where only language, currency and photo can be changed. */
  readonly canEditPerson: boolean
  readonly hasReportName: boolean
}

const reportNameSchema = j
  .string()
  .trim()
  .max(100)
  .pattern(/[0-9a-zA-Z@!,]$/)

/** A field that was left empty says so; saved empty, the name that the host has stays. */
export const checkReportName = ({ reportName }: ProfileValues) =>
  j.validate({ reportName }, j.object({ reportName: reportNameSchema })).error

/** Checks what its user can change. The rest goes back as it came, whatever today's rules say of it. */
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
