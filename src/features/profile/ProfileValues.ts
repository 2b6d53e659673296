import type { Profile } from '../../../contract/records'
import { type AddressesByCountry, emptyAddress } from '../../ui/addresses/addressFields'

/** The fields of a profile as they are edited: those that are no plain text here, the others under their own names. */
export interface ProfileValues extends Omit<Profile, 'address' | 'currency' | 'name' | 'profiles'> {
  readonly addressByCountry: AddressesByCountry
  readonly addressCountryCode: string
  readonly currencyCode: string
  readonly name1: string
  readonly name2: string
  readonly name3: string
  /** An address or a picture as data address; empty without a photo. */
  readonly photo: string
  /** How statements name a business or an organization. */
  readonly reportName: string
}

/** A user's profile alone. */
export const profileOf = ({ address, currency, localesPreferred, name, profiles }: Profile): Profile => ({
  address,
  currency,
  localesPreferred,
  name,
  profiles,
})

/** What the form shows while nobody edits it. */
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
