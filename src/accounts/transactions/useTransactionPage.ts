import type { AccountTransaction } from '../../../contract/records'
import { useHasPage } from '../../ui/pages/HasPageContext'
import { receiptRoute, transactionRoute } from './transactionRoute'

/** Where a list leads: to the step at which the transaction waits, else to its receipt. Null when it has no page. */
export const useTransactionPage = (transaction: AccountTransaction) => {
  const hasPage = useHasPage()
  const pages = [transactionRoute(transaction), receiptRoute(transaction)]
  return pages.find((page) => page && hasPage(page)) ?? null
}
