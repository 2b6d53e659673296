/*
 * Shows a transfer between sub-accounts as a receipt, using OrderFrame with its rows.
 */
import { OrderFrame } from '../flow/OrderFrame'
import { SubAccountTransferReceiptRows } from './transferFacts'

export const SubAccountTransferOrderStep = () => (
  <OrderFrame name="wallet.subaccount.transfer" Rows={SubAccountTransferReceiptRows} />
)
