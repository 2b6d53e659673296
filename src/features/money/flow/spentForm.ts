import { TRANS_STATE } from '../../../../contract/enumerations'
import { historyEntry, useHistoryEntry } from '../../../ui/pages/historyEntry'
import { receiptRoute, transactionRoute } from '../../accounts/transactions/transactionRoute'
import { useCachedTransaction } from '../../accounts/transactions/useCachedTransaction'
import { waitsAtCounter } from '../../accounts/transactions/waitsAtCounter'

/** Whether the receipt in this entry of the history tells what to mend. Its form is found as it was sent. */
export const tellsRefusal = () => {
  const [key] = historyEntry().refusal?.path ?? []
  return key !== undefined && !key.startsWith('transactionAlready')
}

const cancelled: readonly number[] = [TRANS_STATE.CANCELED, TRANS_STATE.CANCELED_FROM_INITIATED]

/** The receipt of what was paid with the form in this entry of the history; null while the form can still be used. */
export const useReceiptOfSpentForm = () => {
  const transaction = useCachedTransaction(useHistoryEntry().createdTransID?.toString())
  if (transaction && waitsAtCounter(transaction)) return receiptRoute(transaction)
  const isSpent = transaction && ![...cancelled, TRANS_STATE.INITIATED].includes(transaction.transStateID)
  return isSpent ? transactionRoute(transaction) : null
}
