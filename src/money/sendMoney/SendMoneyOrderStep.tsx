/*
 * Shows the outcome of a transfer once its transaction is available, with a spinner until then.
 * Archiving and Done appear together with the receipt, as the spinner's frame has neither. Both
 * the receipt and its rows get the transaction and the user, and Done leaves the flow.
 */
import { useContext } from 'react'
import { ArchiveTransactionIconButton } from '../../accounts/archive/ArchiveTransactionIconButton'
import { Receipt } from '../../accounts/receipt/Receipt'
import { TransferReceiptRows } from '../../accounts/receipt/transferFacts'
import { useTransaction } from '../../accounts/transactions/useTransaction'
import { UserContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { useLeaveFlow } from '../../ui/pages/flow/FlowContext'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useOrderErrorText } from '../flow/useOrderErrorText'

/** The receipt. */
export function SendMoneyOrderStep() {
  const transaction = useTransaction()
  const user = useContext(UserContext)
  const leave = useLeaveFlow()
  // useConfirmTransfer may navigate here with an error in the history state, after a card
  // processor refused the transfer; the receipt then shows a cancelled one.
  const errorText = useOrderErrorText('wallet.send-money')
  // Comes after all the hooks, so that their order stays the same when the transaction arrives and
  // the receipt takes the spinner's place.
  if (!transaction) {
    return (
      <StepFrame>
        <CenteredSpinner />
      </StepFrame>
    )
  }

  return (
    <StepFrame
      rightAction={<ArchiveTransactionIconButton transaction={transaction} />}
      next={
        <Button variant="contained" onClick={leave}>
          <FormattedMessage id="global.Done" />
        </Button>
      }
    >
      <ErrorRow errorText={errorText} />
      <Receipt id="wallet-send-money-order" transaction={transaction} user={user}>
        <TransferReceiptRows transaction={transaction} user={user} />
      </Receipt>
    </StepFrame>
  )
}
