/*
 * Shows an initiated transfer for a last look and lets the user confirm or cancel it. The outer
 * component waits for the transaction, the inner one renders it, and useConfirmTransfer does the
 * calls and decides when the code dialog opens. A transfer already past its initiated state is
 * redirected to its receipt.
 */
import { useState } from 'react'
import { TRANS_STATE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { TransferConfirmFacts } from '../../accounts/receipt/transferFacts'
import { useTransaction } from '../../accounts/transactions/useTransaction'
import { MFAVerifyDialog } from '../../auth/security/MFAVerifyDialog'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { StepCancelAction } from '../../ui/layout/StepCancelAction'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { Redirect } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { pageWalletSendMoneyOrderRoute } from './sendMoneyPages'
import { useConfirmTransfer } from './useConfirmTransfer'

export function SendMoneyConfirmStep() {
  const transaction = useTransaction()
  // Renders nothing until the transaction is there. The key remounts the inner component for
  // another transID, so that its state, isOver included, starts afresh.
  return transaction && <SendMoneyConfirm key={transaction.transID} transaction={transaction} />
}

/** Every way out of here but Confirm cancels the transfer. */
function SendMoneyConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  const { cancel, confirm, confirmWithCode, errorText, isAskingForCode } = useConfirmTransfer(transaction)
  const { transID, transStateID } = transaction
  // The browser's Forward leads here again after the transfer is over.
  const [isOver] = useState(transStateID !== TRANS_STATE.INITIATED)
  if (isOver) return <Redirect replace to={expressRouteReverse(pageWalletSendMoneyOrderRoute, { transID })} />
  return (
    <StepFrame
      rightAction={<StepCancelAction onClick={cancel} />}
      previous={<StepperBackButton onClick={cancel} />}
      next={
        <StepperNextButton onClick={confirm}>
          <FormattedMessage id="global.Confirm" />
        </StepperNextButton>
      }
    >
      <ErrorRow errorText={errorText} />
      <div id="wallet-send-money-confirm">
        <TransferConfirmFacts transaction={transaction} />
      </div>
      <MFAVerifyDialog open={isAskingForCode} onVerified={confirmWithCode} onCancel={cancel} />
    </StepFrame>
  )
}
