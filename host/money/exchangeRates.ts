import type { Currency } from '../../contract/currencies.ts'
import { conversionCharge } from '../../contract/terms.ts'

/** What one US dollar buys. */
const unitsPerDollar: Readonly<Record<string, number>> = {
  USD: 1,
  MXN: 17.85,
  EUR: 0.92,
  PEN: 3.74,
  ARS: 1042,
  CAD: 1.37,
  GBP: 0.78,
  PHP: 56.4,
} satisfies Readonly<Record<Currency, number>>

export const isCurrency = (code: string) => Object.hasOwn(unitsPerDollar, code)

/** Units of the second currency for one of the first, halfway between buying and selling; 0 when there is no rate. */
export const rateBetween = (from: string, to: string) => {
  const [paid, bought] = [unitsPerDollar[from], unitsPerDollar[to]]
  return paid && bought ? bought / paid : 0
}

/** What people get for their money, our charge taken, in six digits as they are shown it. */
export const offeredRate = (from: string, to: string) =>
  Number((rateBetween(from, to) * (1 - conversionCharge)).toPrecision(6))

/** Whole hundredths that a conversion gives; 15 digits are those that a number has for sure. */
export const converted = (cents: number, rate: number) => Math.floor(Number((cents * rate).toPrecision(15)))
