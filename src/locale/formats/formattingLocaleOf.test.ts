import { expect, test } from 'vitest'
import { formatMoney } from './formatMoney'
import { formattingLocaleOf } from './formattingLocaleOf'

test.each([
  { locale: 'es', country: 'US', money: '$1,966.67', date: '31/3/2026' },
  { locale: 'es', country: 'MX', money: 'USD 1,966.67', date: '31/3/2026' },
  { locale: 'es', country: 'PH', money: 'USD 1,966.67', date: '31/3/2026' },
  { locale: 'es-ES', country: 'US', money: '1966,67 US$', date: '31/3/2026' },
  { locale: 'en', country: 'US', money: '$1,966.67', date: '3/31/2026' },
  { locale: 'en', country: 'GB', money: 'US$1,966.67', date: '31/03/2026' },
  { locale: 'en-US', country: 'GB', money: '$1,966.67', date: '3/31/2026' },
  { locale: 'fr', country: 'CA', money: '1 966,67 $ US', date: '2026-03-31' },
  // The phone's region is not the country where the user lives.
  { locale: 'es-MX', country: 'US', money: '$1,966.67', date: '31/3/2026' },
  { locale: 'es-US', country: 'MX', money: 'USD 1,966.67', date: '31/3/2026' },
  { locale: 'es-MX', country: 'CA', money: 'USD 1,966.67', date: '31/3/2026' },
  { locale: 'es-SV', country: 'MX', money: 'USD 1,966.67', date: '31/3/2026' },
  // Where "$" means pesos, US dollars need a clear sign.
  { locale: 'en', country: 'MX', money: 'US$1,966.67', date: '3/31/2026' },
  { locale: 'en-US', country: 'MX', money: 'US$1,966.67', date: '3/31/2026' },
  { locale: 'tl', country: 'MX', money: 'US$1,966.67', date: '3/31/2026' },
  { locale: 'tl', country: 'PH', money: '$1,966.67', date: '3/31/2026' },
])('$locale in $country writes $money and $date', ({ country, date, locale, money }) => {
  const formattingLocale = formattingLocaleOf(locale, country)
  expect(formatMoney(formattingLocale, 1966.67, 'USD').replace(/\s/g, ' ')).toBe(money)
  expect(new Date(2026, 2, 31).toLocaleDateString(formattingLocale)).toBe(date)
})
