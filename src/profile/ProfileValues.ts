import type { User } from '../../contract/records'
import { type AddressesByCountry, emptyAddress } from '../locale/addresses/addressFields'

export interface ProfileValues {
  readonly addressByCountry: AddressesByCountry
  readonly addressCountryCode: string
  readonly currencyCode: string
  readonly localesPreferred: readonly string[]
  readonly name1: string
  readonly name2: string
  readonly name3: string
  /** An address or a picture as data address; empty without a photo. */
  readonly photo: string
  /** How statements name a business or an organization. */
  readonly reportName: string
}

/** What of a user the profile's page can change. */
export type Profile = Pick<User, 'address' | 'currency' | 'localesPreferred' | 'name' | 'profiles'>

/** What the form shows while nobody edits it. */
export const profileValuesOf = (
  { address, currency, localesPreferred, name, profiles }: Profile,
  reportName: string,
): ProfileValues => {
  const [name1 = '', name2 = '', name3 = ''] = name
  const { countryCode, line1, line2, locality, postcode, region: regionCode } = address
  return {
    addressByCountry: { [countryCode || 'US']: { line1, line2, locality, postcode, regionCode } },
    addressCountryCode: countryCode,
    currencyCode: currency,
    localesPreferred,
    name1,
    name2,
    name3,
    photo: profiles.local.photos.jpeg,
    reportName,
  }
}

const followed = <Fields extends object>(fields: Fields, before: Fields, now: Fields): Fields => {
  // As texts, because a language that was changed and changed back is a new list.
  const textOf = (values: Fields, name: string) => String(values[name as keyof Fields])
  const news = Object.entries(now).filter(([name]) => textOf(fields, name) === textOf(before, name))
  return { ...fields, ...Object.fromEntries(news) }
}

/**
 * The form's values once the profile has changed from `before` to `now`, in another window perhaps: what is being edited
 * stays, all else follows.
 */
export const followProfile = (values: ProfileValues, before: ProfileValues, now: ProfileValues) => {
  const addressIn = ({ addressByCountry }: ProfileValues, country: string) =>
    addressByCountry[country] ?? emptyAddress
  const addresses = Object.keys(now.addressByCountry).map((country) => [
    country,
    followed(addressIn(values, country), addressIn(before, country), addressIn(now, country)),
  ])
  return {
    ...followed(values, before, now),
    addressByCountry: { ...values.addressByCountry, ...Object.fromEntries(addresses) },
  }
}
