import { OrderFrame } from '../flow/OrderFrame'
import { SubAccountTransferReceiptRows } from './subAccountTransferFacts'

export const SubAccountTransferOrderStep = () => (
  <OrderFrame name="wallet.subaccount.transfer" Rows={SubAccountTransferReceiptRows} />
)
