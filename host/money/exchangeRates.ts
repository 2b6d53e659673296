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
}

export const isCurrency = (code: string) => Object.hasOwn(unitsPerDollar, code)

/** Units of the second currency for one of the first, in six digits as people are shown it; 0 when there is no rate. */
export const rateBetween = (from: string, to: string) => {
  const [paid, bought] = [unitsPerDollar[from], unitsPerDollar[to]]
  return paid && bought ? Number((bought / paid).toPrecision(6)) : 0
}
