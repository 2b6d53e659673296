const formats = new Map<string, Intl.NumberFormat>()

/**
 * Browsers have no English formats for some countries, such as Mexico, and would write US dollars there as "$12.50".
 * Users could read this as their own money, so "en-001" (English of the world) writes "US$12.50".
 */
const withClearSigns = (locale: string) =>
  locale.startsWith('en-') && new Intl.NumberFormat(locale).resolvedOptions().locale === 'en'
    ? 'en-001'
    : locale

/** The format for amounts of a currency in a locale. The short one writes "$5" instead of "$5.00". */
export const moneyFormat = (locale: string, currency: string, isShort = false) => {
  const key = `${locale} ${currency} ${isShort}`
  let format = formats.get(key)
  if (!format) {
    format = new Intl.NumberFormat(withClearSigns(locale), {
      style: 'currency',
      currency,
      trailingZeroDisplay: isShort ? 'stripIfInteger' : 'auto',
    })
    formats.set(key, format)
  }
  return format
}

/** An amount in units of its currency, as the locale writes it: 12.5 USD is "$12.50" in en-US. */
export const formatMoney = (locale: string, amount: number, currency: string) =>
  moneyFormat(locale, currency).format(amount)
