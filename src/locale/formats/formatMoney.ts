const formats = new Map<string, Intl.NumberFormat>()

/**
 * A country whose English nobody has described, such as Mexico, would read "$12.50" as its own money: there the English of
 * the world writes "US$12.50".
 */
const withClearSigns = (locale: string) =>
  locale.startsWith('en-') && new Intl.NumberFormat(locale).resolvedOptions().locale === 'en'
    ? 'en-001'
    : locale

/** How a locale writes amounts of a currency. A short one is "$5" instead of "$5.00". */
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
