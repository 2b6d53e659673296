import { expect, test } from 'vitest'
import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import { exampleTransaction } from '../transactions/exampleTransaction'
import { mergeDashboardTransactions } from './dashboardTransactions'

const { CANCELED_FROM_INITIATED, INITIATED } = TRANS_STATE
const at = (sortDate: number, changes = {}) => exampleTransaction({ transID: sortDate, sortDate, ...changes })
const archived = (sortDate: number, accountID = 10) => at(sortDate, { archived: 1, accountID })

test.each([
  [
    'the three latest transactions, and the archived ones between them',
    [at(9), at(8), at(5), at(4)],
    [archived(7), archived(6), archived(3)],
    [9, 8, 7, 6, 5],
  ],
  ['all transactions if there are fewer than three', [at(9)], [archived(3)], [9, 3]],
  ['no archived transactions of another account', [at(9)], [archived(3, 11)], [9]],
  [
    'an unconfirmed transaction only if the user can confirm it',
    [
      at(9, { transStateID: CANCELED_FROM_INITIATED }),
      at(8, { transStateID: INITIATED, amount: 5 }),
      at(7, { transStateID: INITIATED, transTypeID: TRANS_TYPE.MONEY_REQUEST }),
      at(6, { transStateID: INITIATED }),
    ],
    [],
    [6],
  ],
])('the dashboard shows %s', (_, live, folded, shown) =>
  expect(mergeDashboardTransactions(live, folded, 10).map(({ transID }) => transID)).toEqual(shown),
)
