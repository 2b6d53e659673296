import { TRANS_STATE, TRANS_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'

const { CANCELED_FROM_INITIATED, INITIATED } = TRANS_STATE

/** What somebody has begun and not confirmed is no news for the other side. */
const isDashboardTransactionVisible = ({ amount, transStateID, transTypeID }: AccountTransaction) => {
  if (transStateID === CANCELED_FROM_INITIATED) return false
  if (transStateID !== INITIATED) return true
  return !(
    (transTypeID === TRANS_TYPE.TRANSFER && amount > 0) ||
    (transTypeID === TRANS_TYPE.MONEY_REQUEST && amount < 0)
  )
}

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
    if (transaction.archived === 0 && isDashboardTransactionVisible(transaction)) live.push(transaction)
  }
  const oldest = live.length === shownCount ? (live.at(-1)?.sortDate ?? 0) : 0
  const end = archived.findIndex(({ sortDate }) => sortDate <= oldest)
  const folded = archived
    .slice(0, end < 0 ? undefined : end)
    .filter((transaction) => transaction.archived === 1 && transaction.accountID === accountID)
  return [...live, ...folded].sort((a, b) => b.sortDate - a.sortDate)
}
