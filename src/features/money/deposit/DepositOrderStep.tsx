import { DividerRow } from '../../../ui/layout/DividerRow'
import { TransactionAccountRow } from '../../accounts/receipt/AccountRow'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { FeeRow, NetRow, TotalRow } from '../../accounts/receipt/moneyRows'
import { InpamexNoRemittanceRow } from '../../accounts/receipt/partnerRows'
import { getTotalFee } from '../../accounts/receipt/sums'
import { OrderFrame, type OrderRowsProps } from '../flow/OrderFrame'
import { DepositMethodFacts } from './DepositMethodFacts'

const DepositReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <InpamexNoRemittanceRow transaction={transaction} />
    <NetRow transaction={transaction} />
    <TransactionAccountRow transaction={transaction} />
    <DepositMethodFacts transaction={transaction} user={user} />
    <DividerRow isTorn />
    <FeeRow calculate={getTotalFee} transaction={transaction} />
    <TotalRow transaction={transaction} />
  </>
)

export const DepositOrderStep = () => <OrderFrame name="wallet.deposit" Rows={DepositReceiptRows} />
