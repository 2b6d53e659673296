/*
 * Renders the facts of a transfer between two of the user's accounts, once for confirmation and
 * once for the receipt. Both views share the account rows, which work out the direction from the
 * amount's sign, and the card note, which depends on the sub type. The receipt adds the opening
 * rows and a divider.
 */
import { useContext } from 'react'
import { TRANS_SUB_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { getAccountDisplayName } from '../../accounts/accountNames'
import { OpeningRows } from '../../accounts/receipt/factRows'
import { AmountRow } from '../../accounts/receipt/moneyRows'
import { FactRow } from '../../accounts/receipt/partnerRows'
import { UserContext } from '../../app/contexts/contexts'
import { DebitCardDisclaimer } from '../../cards/DebitCardDisclaimer'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { DividerRow } from '../../ui/layout/DividerRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import type { OrderRowsProps } from '../flow/OrderFrame'

interface Props {
  readonly transaction: AccountTransaction
}

/** From which account to which, whichever side the transaction is. */
function AccountRows({ transaction }: Props) {
  const { accounts } = useContext(UserContext)
  const formatMessage = useFormatMessage()
  const { accountID, amount, partnerReference } = transaction
  // The names hold for an outgoing transaction: its own account first, the partner's second.
  // partnerReference is converted because account IDs are compared strictly as numbers.
  const [from, to] = [accountID, Number(partnerReference)].map((id) => {
    const account = accounts.find((one) => one.accountID === id)
    // An account that is not among the user's yields undefined, so its row gets no value.
    return account && `${getAccountDisplayName(formatMessage, account)} ${account.accountNum}`
  })
  // A positive amount came in, so the sides swap. With accountID 7 and partnerReference '9', -20
  // reads from 7 to 9 and 20 reads from 9 to 7; both halves of the transfer thus name the same
  // direction.
  return (
    <>
      <FactRow label="Transfer_From" value={amount > 0 ? to : from} />
      <FactRow label="Transfer_To" value={amount > 0 ? from : to} />
    </>
  )
}

/**
 * Renders false, which React leaves out, for every other sub type.
 */
const CardNote = ({ transaction }: Props) =>
  transaction.transSubTypeID === TRANS_SUB_TYPE.DEBIT_CARD_TRANSFER && <DebitCardDisclaimer />

/** What is read before the money moves. */
export const SubAccountTransferConfirmFacts = ({ transaction }: Props) => (
  <div id="wallet-transfer-money-confirm">
    <AmountRow isHeadline transaction={transaction} />
    <RowsContainer>
      <AccountRows transaction={transaction} />
    </RowsContainer>
    <CardNote transaction={transaction} />
  </div>
)

/**
 * The rows that SubAccountTransferOrderStep hands to OrderFrame. The amount follows the torn
 * divider here, whereas the confirmation opens with it as a headline.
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
