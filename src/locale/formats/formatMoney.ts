const formats = new Map<string, Intl.NumberFormat>()

/** An amount in units of its currency, as the locale writes it: 12.5 USD is "$12.50" in en-US. */
export const formatMoney = (locale: string, amount: number, currency: string) => {
  const key = `${locale} ${currency}`
  let format = formats.get(key)
  if (!format) {
    format = new Intl.NumberFormat(locale, { style: 'currency', currency })
    formats.set(key, format)
  }
  return format.format(amount)
}
