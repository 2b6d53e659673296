import { OpeningRows } from '../accounts/receipt/factRows'
import { OrderFrame, type OrderRowsProps } from '../money/flow/OrderFrame'
import { BillPaymentRows } from './BillPaymentRows'

const BillPaymentReceiptRows = (props: OrderRowsProps) => (
  <>
    <OpeningRows {...props} />
    <BillPaymentRows {...props} />
  </>
)

export const BillPaymentOrderStep = () => <OrderFrame name="wallet.pay-bills" Rows={BillPaymentReceiptRows} />
