/*
 * Shows the receipt of a sent transfer inside the common order frame.
 */
import { TransferReceiptRows } from '../../accounts/receipt/transferFacts'
import { OrderFrame } from '../flow/OrderFrame'

export const SendMoneyOrderStep = () => <OrderFrame name="wallet.send-money" Rows={TransferReceiptRows} />
