/*
 * Shows the receipt of a withdrawal, with a button to cancel while that is still possible. The
 * step looks at the transaction's state and partner, and picks either the plain receipt or the one
 * connected to the cash confirmation. Both use the same name and rows, and these rows include the
 * dialog that explains a failed pick-up.
 */
import { PARTNER_TYPE, TRANS_STATE } from '../../../../contract/enumerations'
import { partners } from '../../../../contract/partners'
import type { AccountTransaction } from '../../../../contract/records'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { TransactionAccountRow } from '../../accounts/receipt/AccountRow'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { FeeRow, NetRow, TotalRow } from '../../accounts/receipt/moneyRows'
import { BTSInstructionRow, InpamexNoRemittanceRow } from '../../accounts/receipt/partnerRows'
import { getTotalFee } from '../../accounts/receipt/sums'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { cashFlows } from '../cash/cashFlows'
import { useCashConfirmation } from '../cash/useCashConfirmation'
import { OrderFrame, type OrderRowsProps } from '../flow/OrderFrame'
import { WithdrawalFailureDialog } from './WithdrawalFailureDialog'
import { WithdrawMethodFacts } from './WithdrawMethodFacts'

/**
 * The net amount and the payout details come above the torn divider, the fee and the total below
 * it. The dialog sits among the rows so that it is there for open and closed withdrawals alike.
 */
const WithdrawReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <InpamexNoRemittanceRow transaction={transaction} />
    <NetRow transaction={transaction} />
    <TransactionAccountRow transaction={transaction} />
    {transaction.partnerTypeID === PARTNER_TYPE.BTS && <BTSInstructionRow transaction={transaction} />}
    <WithdrawMethodFacts transaction={transaction} user={user} />
    <DividerRow isTorn />
    <FeeRow calculate={getTotalFee} transaction={transaction} />
    <TotalRow transaction={transaction} />
    <WithdrawalFailureDialog transaction={transaction} />
  </>
)

/**
 * Shared by both variants, so they differ only in the cancel button and its error text.
 */
const receipt = { name: 'wallet.withdraw', Rows: WithdrawReceiptRows }

interface Props {
  readonly transaction: AccountTransaction
}

/** The receipt of a withdrawal that the user has not confirmed. It can be cancelled here. */
function OpenWithdrawal({ transaction }: Props) {
  // Only cancelling and its error are taken from the confirmation, since accepting belongs to an
  // earlier step.
  const { cancel, errorText } = useCashConfirmation(cashFlows.withdraw, transaction).confirmation
  // The arrow function keeps the click event from being passed to cancel as an argument.
  const cancelButton = <CancelButton variant="outlined" onClick={() => cancel()} />
  return <OrderFrame {...receipt} errorText={errorText} previous={cancelButton} />
}

export const WithdrawOrderStep = withTransaction<object>(function WithdrawOrderStep({ transaction }: Props) {
  const { partnerTypeID, transStateID } = transaction
  // Only an explicit canCancel of false rules out cancelling. A transaction without a partner is
  // looked up as 0, and a partner that is not in the map gives undefined, which still counts as
  // cancellable.
  const isOpen =
    transStateID === TRANS_STATE.INITIATED && partners.get(partnerTypeID ?? 0)?.canCancel !== false
  // Two components and not one condition, because the confirmation hook must not be called
  // conditionally and is needed for open withdrawals only.
  return isOpen ? <OpenWithdrawal transaction={transaction} /> : <OrderFrame {...receipt} />
})
