import { TRANS_STATE } from '../../../../contract/enumerations'
import { historyEntry, useHistoryEntry } from '../../../ui/pages/historyEntry'
import { receiptRoute, transactionRoute } from '../../accounts/transactions/transactionRoute'
import { useCachedTransaction } from '../../accounts/transactions/useCachedTransaction'
import { waitsAtCounter } from '../../accounts/transactions/waitsAtCounter'

/**
 * Whether the receipt in this history entry shows an error that the user can correct. The form then keeps its values.
 */
export const tellsRefusal = () => {
  const [key] = historyEntry().refusal?.path ?? []
  return key !== undefined && !key.startsWith('transactionAlready')
}

const cancelled: readonly number[] = [TRANS_STATE.CANCELED, TRANS_STATE.CANCELED_FROM_INITIATED]

/**
 * If the form in this history entry has been used for a payment, returns the path of its receipt. Otherwise returns
 * null.
 */
export const useReceiptOfSpentForm = () => {
  const transaction = useCachedTransaction(useHistoryEntry().createdTransID?.toString())
  if (transaction && waitsAtCounter(transaction)) return receiptRoute(transaction)
  const isSpent = transaction && ![...cancelled, TRANS_STATE.INITIATED].includes(transaction.transStateID)
  return isSpent ? transactionRoute(transaction) : null
}
