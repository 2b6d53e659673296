import { expect, test } from 'vitest'
import { sortBalances } from './sortBalances'

const balances = [
  { currencyCode: 'CAD', currentBal: 0 },
  { currencyCode: 'EUR', currentBal: 50 },
  { currencyCode: 'USD', currentBal: 10 },
  { currencyCode: 'GBP', currentBal: -5 },
  { currencyCode: 'MXN', currentBal: 200 },
]

test.each([
  ['MXN', balances, 'MXN USD EUR GBP CAD'],
  ['USD', balances, 'USD MXN EUR GBP CAD'],
  [undefined, balances, 'USD MXN EUR GBP CAD'],
  ['PHP', [], 'PHP USD'],
])('the balances start with %s, then US dollars, then the highest', (currency, given, codes) =>
  expect(
    sortBalances(given, currency)
      .map(({ currencyCode }) => currencyCode)
      .join(' '),
  ).toBe(codes),
)
