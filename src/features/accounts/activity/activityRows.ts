import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction, UserAccount } from '../../../../contract/records'
import { cursorsOf, type TransactionList } from '../../../core/graphql/fetchTransactions'
import { isTransactionVisible } from '../transactions/isTransactionVisible'
import { type ActivityTab, activityTabs } from './activityTabs'

const { CANCELED, COMPLETE, INITIATED, PENDING, REJECTED } = TRANS_STATE

const sections = [
  { name: 'Initiated', transStateID: INITIATED, states: [INITIATED] },
  { name: 'Pending', transStateID: PENDING, states: [PENDING] },
  { name: 'Complete', transStateID: COMPLETE, states: [COMPLETE, REJECTED, CANCELED] },
] as const

/** A row about a section: its title, its missing transactions or its end. */
export type SectionRow = {
  readonly key: string
  readonly transStateID: (typeof sections)[number]['transStateID']
} & (
  | { readonly type: 'subheader' | 'loadComplete' }
  | { readonly type: 'loader'; readonly list: TransactionList }
)

export type ActivityRow = AccountTransaction | SectionRow

/**
 * All rows of an account's activity. Transactions that are older than their section's cursor are left out, because
 * others between them may not be loaded yet. `archived` are transactions that were just archived. Their rows stay
 * collapsed in their places.
 */
export const activityRows = (
  account: UserAccount,
  archived: readonly AccountTransaction[],
  tab: ActivityTab,
): readonly ActivityRow[] => {
  const { direction, isShown } = activityTabs[tab]
  const shown = [...account.transactions, ...archived]
    .filter((transaction) => isShown(transaction) && isTransactionVisible(transaction))
    .sort((a, b) => b.sortDate - a.sortDate)

  return sections.flatMap(({ name, states, transStateID }): readonly ActivityRow[] => {
    const list = `Transactions${name}${direction}` as const
    const cursor = Math.max(...cursorsOf(list).map((field) => account[field]))
    const own = shown.filter(
      (transaction) =>
        transaction.sortDate > cursor && (states as readonly number[]).includes(transaction.transStateID),
    )
    if (cursor === 0 && own.every((transaction) => transaction.archived === 1)) return own
    return [
      { type: 'subheader', key: `subheader-${transStateID}`, transStateID },
      ...own,
      cursor > 0
        ? { type: 'loader', key: `loader-${transStateID}-${cursor}`, transStateID, list }
        : { type: 'loadComplete', key: `loadComplete-${transStateID}`, transStateID },
    ]
  })
}
