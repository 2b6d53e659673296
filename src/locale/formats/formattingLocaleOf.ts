import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'

/** Countries that write their own money with "$". */
const dollarCountries = new Set('AR AU CA CL CO DO EC MX NZ PR SV US UY'.split(' '))

/**
 * The locale for amounts and dates. A language without a region gets the user's country: "es" alone would mean the
 * formats of Spain, but users in the United States write "$966.67" and not "966,67 US$". If both the region and the
 * country have money with the sign "$", the country replaces the region: with "es-MX", "$" would mean pesos to a user
 * who pays in dollars.
 */
export const formattingLocaleOf = (locale: string, countryCode: string | undefined) => {
  // Tagalog texts contain English days and months, such as "Fri" and "Dec 25".
  const language = locale === 'tl' ? 'en' : locale
  const [plain, region] = language.split('-')
  const regional = `${plain}-${countryCode}`
  const isMisread = [region, countryCode].every((code = '') => dollarCountries.has(code))
  if (!countryCode || (region && !isMisread)) return language
  // We have no Spanish for some countries, such as the Philippines. There amounts have a decimal point, as in most of
  // Latin America.
  return plain === 'es' && !LOCALES_SUPPORTED.includes(regional) ? 'es-419' : regional
}
