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

/** How many units of the second currency one unit of the first is worth, without our charge. 0 if there is no rate. */
export const rateBetween = (from: string, to: string) => {
  const [paid, bought] = [unitsPerDollar[from], unitsPerDollar[to]]
  return paid && bought ? bought / paid : 0
}

/** The rate that users get, after our charge. It has six digits, as users see it. */
export const offeredRate = (from: string, to: string) =>
  Number((rateBetween(from, to) * (1 - conversionCharge)).toPrecision(6))

/**
 * The result of a conversion in hundredths, rounded down. The product is first rounded to 15 digits, because further
 * digits of a floating-point number are not exact.
 */
export const converted = (cents: number, rate: number) => Math.floor(Number((cents * rate).toPrecision(15)))
