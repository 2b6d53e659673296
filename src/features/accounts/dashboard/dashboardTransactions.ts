import type { AccountTransaction } from '../../../../contract/records'
import { isTransactionVisible } from '../transactions/isTransactionVisible'

const shownCount = 3

/**
 * The three latest transactions, and the archived ones between them, which stay folded so that Undo finds its place.
 * Both lists come newest first; of a long one only the beginning is read.
 */
export const mergeDashboardTransactions = (
  transactions: readonly AccountTransaction[],
  archived: readonly AccountTransaction[],
  accountID: number,
) => {
  const live: AccountTransaction[] = []
  for (const transaction of transactions) {
    if (live.length === shownCount) break
    if (transaction.archived === 0 && isTransactionVisible(transaction)) live.push(transaction)
  }
  const oldest = live.length === shownCount ? (live.at(-1)?.sortDate ?? 0) : 0
  const end = archived.findIndex(({ sortDate }) => sortDate <= oldest)
  const folded = archived
    .slice(0, end < 0 ? undefined : end)
    .filter((transaction) => transaction.archived === 1 && transaction.accountID === accountID)
  return [...live, ...folded].sort((a, b) => b.sortDate - a.sortDate)
}
