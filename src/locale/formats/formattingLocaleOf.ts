import { LOCALES_SUPPORTED } from '../../../contract/localesSupported'

/**
 * The locale in which people write amounts and dates. "es" alone would mean Spain's way, so a language without a
 * region takes the user's country: someone in the United States reads "$966.67" and not "966,67 US$".
 */
export const formattingLocaleOf = (locale: string, countryCode: string | undefined) => {
  // Filipino sentences have English days and months in them: "Fri", "Dec 25".
  const language = locale === 'tl' ? 'en' : locale
  if (locale.includes('-') || !countryCode) return language
  const regional = `${language}-${countryCode}`
  // Where Spanish is a guest, as in the Philippines, amounts have a point, as in most of Latin America.
  return locale === 'es' && !LOCALES_SUPPORTED.includes(regional) ? 'es-419' : regional
}
