import countries from 'virtual:countries'
import type { EditionMetadata } from '../../../contract/pageConfig'
import type { Country } from './countryTypes'

const standard: ReadonlyMap<string, Country> = new Map(countries.standard)
const partners: ReadonlyMap<string, Country> = new Map(countries.partners)

/** The countries by their two-letter codes, with the names that the edition uses. */
export const getCountryData = ({ hasPartnerCountries }: Pick<EditionMetadata, 'hasPartnerCountries'>) =>
  hasPartnerCountries ? partners : standard
