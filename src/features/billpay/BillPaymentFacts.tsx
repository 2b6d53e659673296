import type { AccountTransaction } from '../../../contract/records'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { DividerRow } from '../../ui/layout/DividerRow'
import { LineRow } from '../../ui/layout/LineRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { AccountRow } from '../accounts/receipt/AccountRow'
import { FactRow } from '../accounts/receipt/factRows'
import { AmountRow, BillFeeRow, TotalRow } from '../accounts/receipt/moneyRows'
import { Quotation } from '../accounts/receipt/transferFacts'
import { isUSBillPay } from './isUSBillPay'
import { useBiller } from './useBiller'
import { VendorHeading } from './VendorHeading'

/** Shown before the user pays a bill: the amount, then the company. */
export function BillPaymentFacts({ transaction }: { readonly transaction: AccountTransaction }) {
  const { number, numberLabel, ...biller } = useBiller(transaction)
  return (
    <>
      <AmountRow isHeadline transaction={transaction} />
      <RowsContainer>
        <BillFeeRow isMath transaction={transaction} />
        <DividerRow />
        <TotalRow transaction={transaction} />
        <AccountRow label="From_Account" accountID={transaction.accountID} />
      </RowsContainer>
      <RowsContainer>
        <VendorHeading {...biller} />
        {number !== undefined && <FactRow label={numberLabel} value={number} />}
        {isUSBillPay(transaction) && <Quotation text={transaction.partnerResponseMessage} />}
        <LineRow left={<FormattedMessage id="Company_Posts_Later" />} />
      </RowsContainer>
    </>
  )
}
