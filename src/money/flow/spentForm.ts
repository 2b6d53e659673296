import { useHistoryState } from 'wouter/use-browser-location'
import { TRANS_STATE } from '../../../contract/enumerations'
import type { ErrorDetails } from '../../../contract/ValidatedError'
import { receiptRoute, transactionRoute } from '../../accounts/transactions/transactionRoute'
import { useCachedTransaction } from '../../accounts/transactions/useCachedTransaction'
import { waitsAtCounter } from '../../accounts/transactions/waitsAtCounter'

interface FormEntry {
  /** What the form in this entry of the history has created. */
  readonly created?: number
}

/** Whether the receipt in this entry of the history tells what to mend. Its form is found as it was sent. */
export const tellsRefusal = () => {
  const [key] = (history.state as ErrorDetails | null)?.path ?? []
  return key !== undefined && !key.startsWith('transactionAlready')
}

/** Call it while the form is still shown. What else its entry tells stays. */
export const rememberInHistory = (transID: number) =>
  history.replaceState({ ...history.state, created: transID } satisfies FormEntry, '')

/** Whether the form in this entry of the history was sent: its user has come back to it. */
export const hasCreatedTransaction = () => (history.state as FormEntry | null)?.created !== undefined

const cancelled: readonly number[] = [TRANS_STATE.CANCELED, TRANS_STATE.CANCELED_FROM_INITIATED]

/** The receipt of what was paid with the form in this entry of the history; null while the form can still be used. */
export const useReceiptOfSpentForm = () => {
  const transaction = useCachedTransaction(useHistoryState<FormEntry | null>()?.created?.toString())
  if (transaction && waitsAtCounter(transaction)) return receiptRoute(transaction)
  const isSpent = transaction && ![...cancelled, TRANS_STATE.INITIATED].includes(transaction.transStateID)
  return isSpent ? transactionRoute(transaction) : null
}
