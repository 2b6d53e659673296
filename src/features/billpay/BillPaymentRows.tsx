import type { AccountTransaction } from '../../../contract/records'
import { DividerRow } from '../../ui/layout/DividerRow'
import { AccountRow } from '../accounts/receipt/AccountRow'
import { PartnerResponseRow } from '../accounts/receipt/factRows'
import { BillFeeRow, NetRow, TotalRow } from '../accounts/receipt/moneyRows'
import { BillerRows } from './BillerRows'
import { isUSBillPay } from './isUSBillPay'

/** The rows of the receipt: the company, and the amounts. */
export const BillPaymentRows = ({ transaction }: { readonly transaction: AccountTransaction }) => (
  <>
    <BillerRows transaction={transaction} />
    <AccountRow label="From_Account" accountID={transaction.accountID} />
    <NetRow transaction={transaction} />
    {isUSBillPay(transaction) && <PartnerResponseRow transaction={transaction} />}
    <DividerRow isTorn />
    <BillFeeRow isMath transaction={transaction} />
    <TotalRow transaction={transaction} />
  </>
)
