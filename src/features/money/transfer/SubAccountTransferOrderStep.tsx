/*
 * Shows the receipt of a transfer between the user's own accounts in the common order frame.
 */
import { OrderFrame } from '../flow/OrderFrame'
import { SubAccountTransferReceiptRows } from './subAccountTransferFacts'

export const SubAccountTransferOrderStep = () => (
  <OrderFrame
    id="wallet-transfer-money-order"
    name="wallet.subaccount.transfer"
    Rows={SubAccountTransferReceiptRows}
  />
)
