/*
 * Builds the receipt of a withdrawal and hands it to OrderFrame, which supplies the transaction
 * and user. Net amount and payout details stand above the torn divider, fee and total below it.
 */
import { PARTNER_TYPE } from '../../../contract/enumerations'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { FeeRow, NetRow, TotalRow } from '../../accounts/receipt/moneyRows'
import { BTSInstructionRow, InpamexNoRemittanceRow } from '../../accounts/receipt/partnerRows'
import { getTotalFee } from '../../accounts/receipt/sums'
import { DividerRow } from '../../ui/layout/DividerRow'
import { OrderFrame, type OrderRowsProps } from '../flow/OrderFrame'
import { WithdrawMethodFacts } from './WithdrawMethodFacts'

/**
 * Just -1 suppresses the remittance row; a transaction where inpamexNoRemittance is undefined
 * still renders it. The instruction row depends on the partner alone, whatever the sub type.
 */
const WithdrawReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    {transaction.inpamexNoRemittance !== -1 && <InpamexNoRemittanceRow transaction={transaction} />}
    <NetRow transaction={transaction} />
    {transaction.partnerTypeID === PARTNER_TYPE.BTS && <BTSInstructionRow transaction={transaction} />}
    <WithdrawMethodFacts transaction={transaction} user={user} />
    <DividerRow isTorn />
    <FeeRow calculate={getTotalFee} transaction={transaction} />
    <TotalRow transaction={transaction} />
  </>
)

export const WithdrawOrderStep = () => <OrderFrame name="wallet.withdraw" Rows={WithdrawReceiptRows} />
