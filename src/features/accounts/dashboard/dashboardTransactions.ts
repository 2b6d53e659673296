import type { AccountTransaction } from '../../../../contract/records'
import { isTransactionVisible } from '../transactions/isTransactionVisible'

const shownCount = 3

/**
 * The three latest transactions, and the archived ones between them. These stay collapsed in their places, so that Undo
 * can expand them there. Both lists must be sorted, newest first. Of a long list only the beginning is read.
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
