import { TransferReceiptRows } from '../../accounts/receipt/transferFacts'
import { OrderFrame } from '../flow/OrderFrame'

export const RequestMoneyOrderStep = () => (
  <OrderFrame name="wallet.request-money" Rows={TransferReceiptRows} />
)
