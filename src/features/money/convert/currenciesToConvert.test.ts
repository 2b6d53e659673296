import { expect, test } from 'vitest'
import { currenciesToConvert } from './currenciesToConvert'

const balances = ['USD', 'PHP', 'MXN'].map((currencyCode, index) => ({
  __typename: 'AccountBalance' as const,
  id: currencyCode,
  accountID: 1,
  currencyCode,
  available: index,
  currentBal: index,
}))

test.each([
  { currencyCode: 'MXN', flipDefault: '0', pair: 'MXN USD' },
  { currencyCode: 'MXN', flipDefault: '1', pair: 'USD MXN' },
  { currencyCode: 'MXN', flipDefault: 'x', pair: 'MXN USD' },
  // The other currency with the highest balance.
  { currencyCode: 'USD', flipDefault: '0', pair: 'USD MXN' },
  { currencyCode: 'nonsense', flipDefault: '0', pair: 'USD MXN' },
])('the currency $currencyCode with flipDefault $flipDefault suggests $pair', ({ pair, ...params }) => {
  const owner = { currency: 'USD', activeAccount: { balances } }
  expect(Object.values(currenciesToConvert(owner, params)).join(' ')).toBe(pair)
})
