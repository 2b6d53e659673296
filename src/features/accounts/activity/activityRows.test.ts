import { expect, test } from 'vitest'
import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { UserAccount } from '../../../../contract/records'
import { firstCursor, localFields } from '../../../core/graphql/makeCache'
import { exampleTransaction } from '../transactions/exampleTransaction'
import { activityRows } from './activityRows'
import type { ActivityTab } from './activityTabs'

const { INITIATED, PENDING, REJECTED } = TRANS_STATE
const at = (sortDate: number, changes = {}) => exampleTransaction({ transID: sortDate, sortDate, ...changes })

const all = Object.fromEntries(Object.keys(localFields.UserAccount).map((cursor) => [cursor, 0]))
const accountWith = (transactions: readonly object[], cursors = {}) =>
  ({ ...all, ...cursors, transactions }) as UserAccount

/** Short names for the rows: a transaction's id, or the key of another row. */
const shown = (account: UserAccount, tab: ActivityTab = 'all', archived: ReturnType<typeof at>[] = []) =>
  activityRows(account, archived, tab).map((row) => ('transID' in row ? row.transID : row.key))

const allStates = [at(9), at(8, { transStateID: INITIATED }), at(7, { transStateID: PENDING })]
const conversion = at(6, { transTypeID: TRANS_TYPE.CURRENCY_CONVERSION })
const received = at(5, { amount: 5, transStateID: REJECTED })

test.each([
  [
    'a section for each state, with a row at its end',
    shown(accountWith(allStates)),
    [
      'subheader-5',
      8,
      'loadComplete-5',
      'subheader-2',
      7,
      'loadComplete-2',
      'subheader-1',
      9,
      'loadComplete-1',
    ],
  ],
  [
    'three sections with only a loader until their first pages are loaded',
    [allStates, []].map((known) => shown(accountWith(known, localFields.UserAccount))),
    [0, 1].map(() => [5, 2, 1].flatMap((state) => [`subheader-${state}`, `loader-${state}-${firstCursor}`])),
  ],
  [
    'only the transactions above the gap if money in is not fully loaded',
    shown(accountWith([at(9), at(8), at(7)], { lastUpdateDateCompleteMoneyIn: 8 })),
    ['subheader-1', 9, 'loader-1-8'],
  ],
  [
    'all money out, even if money in is not fully loaded',
    shown(accountWith([at(9), at(8), at(7)], { lastUpdateDateCompleteMoneyIn: 8 }), 'money-out'),
    ['subheader-1', 9, 8, 7, 'loadComplete-1'],
  ],
  [
    'currency conversions only in the tab "all"',
    (['all', 'money-in', 'money-out'] as const).map((tab) => shown(accountWith([conversion, received]), tab)),
    [['subheader-1', 6, 5, 'loadComplete-1'], ['subheader-1', 5, 'loadComplete-1'], []],
  ],
  [
    'a transaction that was just archived in its old place',
    shown(accountWith([at(9), at(7)]), 'all', [at(8, { archived: 1 })]),
    ['subheader-1', 9, 8, 7, 'loadComplete-1'],
  ],
  ['no header for only archived transactions', shown(accountWith([]), 'all', [at(8, { archived: 1 })]), [8]],
])('the activity shows %s', (_, rows, expected) => expect(rows).toEqual(expected))
