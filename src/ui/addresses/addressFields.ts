export type AddressField = 'line1' | 'line2' | 'locality' | 'postcode' | 'regionCode'

type AddressValues = Readonly<Record<AddressField, string>>

/** What the user has typed for each country. Nothing is lost when the user looks at another country's form. */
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

/** The fields of each country's form, in the order that is usual there. */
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

/** Returns which form a country uses. */
export const addressLayoutOf = (countryCode: string | undefined): AddressLayout =>
  countryCode && Object.hasOwn(addressLayouts, countryCode) ? (countryCode as AddressLayout) : 'DEFAULT'
