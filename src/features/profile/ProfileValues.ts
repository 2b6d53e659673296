import type { Profile } from '../../../contract/records'
import { type AddressesByCountry, emptyAddress } from '../../ui/addresses/addressFields'

/** The profile as the form edits it: one value for each field. */
export interface ProfileValues extends Omit<Profile, 'address' | 'currency' | 'name' | 'profiles'> {
  readonly addressByCountry: AddressesByCountry
  readonly addressCountryCode: string
  readonly currencyCode: string
  readonly name1: string
  readonly name2: string
  readonly name3: string
  /** A URL, or a `data:` URL for a new picture. Empty without a photo. */
  readonly photo: string
  /** The name of a business or organization on its statements. */
  readonly reportName: string
}

/** Returns only the fields of the profile. */
export const profileOf = ({ address, currency, localesPreferred, name, profiles }: Profile): Profile => ({
  address,
  currency,
  localesPreferred,
  name,
  profiles,
})

/** The form's values before the user has edited anything. */
export const profileValuesOf = (profile: Profile, reportName: string): ProfileValues => {
  const { address, currency, name, profiles, ...others } = profileOf(profile)
  const [name1 = '', name2 = '', name3 = ''] = name
  const { countryCode, line1, line2, locality, postcode, region: regionCode } = address
  return {
    ...others,
    addressByCountry: { [countryCode || 'US']: { line1, line2, locality, postcode, regionCode } },
    addressCountryCode: countryCode,
    currencyCode: currency,
    name1,
    name2,
    name3,
    photo: profiles.local.photos.jpeg,
    reportName,
  }
}

const followed = <Fields extends object>(fields: Fields, before: Fields, now: Fields): Fields => {
  // Compared as text, because a language that was changed and changed back is a new list.
  const textOf = (values: Fields, name: string) => String(values[name as keyof Fields])
  const news = Object.entries(now).filter(([name]) => textOf(fields, name) === textOf(before, name))
  return { ...fields, ...Object.fromEntries(news) }
}

/**
 * Updates the form's values after the profile has changed from `before` to `now`, for example in another window. Fields
 * that the user has edited stay as they are.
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
