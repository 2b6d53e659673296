import { OpeningRows, PartnerResponseRow } from '../accounts/receipt/factRows'
import { FeeRow2, NetRow, TotalRow } from '../accounts/receipt/moneyRows'
import { OrderFrame, type OrderRowsProps } from '../money/flow/OrderFrame'
import { DividerRow } from '../ui/layout/DividerRow'
import { BillerRows } from './BillerRows'
import { isUSBillPay } from './isUSBillPay'

const BillPaymentReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <BillerRows transaction={transaction} />
    <NetRow transaction={transaction} />
    {isUSBillPay(transaction) && <PartnerResponseRow transaction={transaction} />}
    <DividerRow isTorn />
    <FeeRow2 isMath transaction={transaction} />
    <TotalRow transaction={transaction} />
  </>
)

export const BillPaymentOrderStep = () => <OrderFrame name="wallet.pay-bills" Rows={BillPaymentReceiptRows} />
