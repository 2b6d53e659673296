/*
 * Renders the facts of a transfer between the user's own accounts, once for the confirmation and
 * once for the receipt. Both views share the rows for the two accounts and the card note, and
 * differ in the rows around them and in where the amount stands.
 */
import { TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { DividerRow } from '../../../ui/layout/DividerRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { AccountRow } from '../../accounts/receipt/AccountRow'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { AmountRow } from '../../accounts/receipt/moneyRows'
import { DebitCardDisclaimer } from '../../cards/DebitCardDisclaimer'
import { ConfirmByRow } from '../flow/ConfirmByRow'
import type { OrderRowsProps } from '../flow/OrderFrame'

interface Props {
  readonly transaction: AccountTransaction
}

/** Shows the paying and the receiving account, whichever side `transaction` is. */
function AccountRows({ transaction }: Props) {
  // The sign of the amount tells which side this is. With accountID 5, partnerReference '1' and an
  // amount of 20, the money came from 1 and went to 5; with -20 it went from 5 to 1.
  const { accountID, amount, partnerReference } = transaction
  const other = Number(partnerReference)
  return (
    <>
      <AccountRow label="Transfer_From" accountID={amount > 0 ? other : accountID} />
      <AccountRow label="Transfer_To" accountID={amount > 0 ? accountID : other} />
    </>
  )
}

/**
 * For other subtypes this yields false, and React renders nothing.
 */
const CardNote = ({ transaction }: Props) =>
  transaction.transSubTypeID === TRANS_SUB_TYPE.DEBIT_CARD_TRANSFER && <DebitCardDisclaimer />

/**
 * The amount leads as the headline, since it is what the user is about to agree to.
 */
export const SubAccountTransferConfirmFacts = ({ transaction }: Props) => (
  <div id="wallet-transfer-money-confirm">
    <AmountRow isHeadline transaction={transaction} />
    <RowsContainer>
      <AccountRows transaction={transaction} />
      <ConfirmByRow transaction={transaction} />
    </RowsContainer>
    <CardNote transaction={transaction} />
  </div>
)

/**
 * Here the amount comes last, below the torn divider, after the opening rows and the accounts.
 */
export const SubAccountTransferReceiptRows = ({ transaction, user }: OrderRowsProps) => (
  <>
    <OpeningRows transaction={transaction} user={user} />
    <AccountRows transaction={transaction} />
    <DividerRow isTorn />
    <AmountRow transaction={transaction} />
    <CardNote transaction={transaction} />
  </>
)
