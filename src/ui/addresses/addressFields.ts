export type AddressField = 'line1' | 'line2' | 'locality' | 'postcode' | 'regionCode'

type AddressValues = Readonly<Record<AddressField, string>>

/** What was typed for each country, so that a look at another country's form loses nothing. */
export type AddressesByCountry = Readonly<Record<string, AddressValues | undefined>>

export const emptyAddress: AddressValues = {
  line1: '',
  line2: '',
  locality: '',
  postcode: '',
  regionCode: '',
}

const cityFirst = ['line1', 'line2', 'locality', 'regionCode', 'postcode'] as const
const postcodeFirst = ['line1', 'line2', 'postcode', 'locality', 'regionCode'] as const

/** The fields of each country's form in the order in which its people write them. */
export const addressLayouts = {
  AR: ['line1', 'line2', 'postcode', 'locality'],
  CA: cityFirst,
  DEFAULT: cityFirst,
  GB: cityFirst,
  MT: ['line1', 'line2', 'locality', 'postcode'],
  MX: postcodeFirst,
  PH: postcodeFirst,
  US: cityFirst,
} as const satisfies Readonly<Record<string, readonly AddressField[]>>

type AddressLayout = keyof typeof addressLayouts

/** The form that serves a country. */
export const addressLayoutOf = (countryCode: string | undefined): AddressLayout =>
  countryCode && Object.hasOwn(addressLayouts, countryCode) ? (countryCode as AddressLayout) : 'DEFAULT'
