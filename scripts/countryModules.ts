import { countries as worldCountries } from 'countries-list'
import isoCountries from 'iso-3166-2'
import type { Plugin } from 'vite'
import type { Country, SubdivisionSource } from '../src/locale/addresses/countryTypes.ts'
import { partnerCountriesOf } from './partnerCountries.ts'

/** Countries by their two-letter codes, subdivisions by keys such as "US-CA". */
export type CountrySource = Record<
  string,
  { name: string; override?: true; sub: Record<string, { name: string; type: string }> }
>

const standard: CountrySource = isoCountries.data
const partners = partnerCountriesOf(standard)

const countriesOf = (source: CountrySource) =>
  Object.entries(source).map(([code, { name, override }]): [string, Country] => {
    const world = code in worldCountries ? worldCountries[code as keyof typeof worldCountries] : undefined
    const callingCode = world?.phone.map(String) ?? []
    return [code, { name, callingCode, currency: world?.currency ?? [], ...(override && { override }) }]
  })

const subdivisionsOf = (isWanted: (countryCode: string) => boolean) =>
  Object.fromEntries(
    // Of the countries in both lists, only the Philippines have different subdivisions. All editions can use their
    // English names from `partners`.
    Object.entries({ ...standard, ...partners })
      .filter(([code]) => isWanted(code))
      .map(([code, { sub }]): [string, SubdivisionSource] => [
        code,
        Object.fromEntries(
          Object.entries(sub).map(([key, { name, type }]) => [key.split('-')[1] ?? key, [name, type]]),
        ),
      ]),
  )

/** Countries whose address form has a list of regions. The rules of the form need these lists at once. */
const near = new Set(['CA', 'GB', 'MX', 'PH', 'US'])

const modules: Readonly<Record<string, () => unknown>> = {
  'virtual:countries': () => ({ standard: countriesOf(standard), partners: countriesOf(partners) }),
  'virtual:calling-codes': () =>
    Object.fromEntries(countriesOf(standard).map(([code, { callingCode }]) => [code, callingCode[0]])),
  'virtual:subdivisions/near': () => subdivisionsOf((code) => near.has(code)),
  'virtual:subdivisions/far': () => subdivisionsOf((code) => !near.has(code)),
}

/** Provides the country data that the client needs. The largest part is a module of its own. */
export const countryModules = (): Plugin => ({
  name: 'country-modules',
  resolveId: (id) => (id in modules ? `\0${id}` : null),
  load(id) {
    const contentOf = id.startsWith('\0') ? modules[id.slice(1)] : undefined
    return contentOf ? { code: `export default ${JSON.stringify(contentOf())}`, moduleType: 'js' } : null
  },
})
