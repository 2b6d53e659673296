import { expect, test } from 'vitest'
import { accountComparator } from './accountComparator'
import { formatAccountLabel } from './accountNames'

const account = (accountTypeID: number, accountName = '') => ({
  accountName,
  accountNum: '•••1234',
  accountTypeID,
})

test('the card comes first, then the primary account, then the others by name, ignoring case', () => {
  const accounts = [account(2, 'zoo'), account(3, 'Bus'), account(1), account(2, 'art'), account(5)]
  expect(accounts.toSorted(accountComparator).map((one) => one.accountName || one.accountTypeID)).toEqual([
    5,
    1,
    'art',
    'Bus',
    'zoo',
  ])
})

test.each([
  [account(1, 'Ana'), 'Primary  •••1234'],
  [account(2, 'Vacation savings 2024'), 'Vacation savings...  •••1234'],
  [account(2, 'For the house 🏡🏡🏡'), 'For the house 🏡🏡...  •••1234'],
])('the label of %j is "%s"', (given, label) =>
  expect(formatAccountLabel(() => 'Primary', given)).toBe(label),
)
