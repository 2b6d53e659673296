import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'

/** Where "$" alone is money, and each country means its own. */
const dollarCountries = new Set('AR AU CA CL CO DO EC MX NZ PR SV US UY'.split(' '))

/**
 * The locale in which people write amounts and dates. "es" alone would mean Spain's way, so a language without a
 * region takes the user's country: someone in the United States reads "$966.67" and not "966,67 US$". "es-MX" does so too,
 * or "$" would mean pesos to somebody who pays in dollars.
 */
export const formattingLocaleOf = (locale: string, countryCode: string | undefined) => {
  // Filipino sentences have English days and months in them: "Fri", "Dec 25".
  const language = locale === 'tl' ? 'en' : locale
  const [plain, region] = language.split('-')
  const regional = `${plain}-${countryCode}`
  const isMisread = [region, countryCode].every((code = '') => dollarCountries.has(code))
  if (!countryCode || (region && !isMisread)) return language
  // Where Spanish is a guest, as in the Philippines, amounts have a point, as in most of Latin America.
  return plain === 'es' && !LOCALES_SUPPORTED.includes(regional) ? 'es-419' : regional
}
