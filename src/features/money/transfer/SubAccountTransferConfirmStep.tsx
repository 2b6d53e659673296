/*
 * Lets the user accept or cancel a transfer between two of their own accounts, or go back. The
 * transaction comes from withTransaction, and the confirmation built from it drives the frame
 * around the facts.
 */
import type { AccountTransaction } from '../../../../contract/records'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { endingByCardProcessor } from '../flow/endingByCardProcessor'
import { useConfirmation } from '../flow/useConfirmation'
import { acceptSubAccountTransfer, cancelSubAccountTransfer } from './subAccountTransferCalls'
import { SubAccountTransferConfirmFacts } from './subAccountTransferFacts'

function SubAccountTransferConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  // Both calls look up the paying side themselves, so the transaction may be either side of the
  // transfer.
  const confirmation = useConfirmation({
    name: 'wallet.subaccount.transfer',
    transaction,
    accept: acceptSubAccountTransfer,
    cancel: cancelSubAccountTransfer,
    endingOf: endingByCardProcessor,
  })
  // The arrow function keeps the arguments of the frame's callback, such as a click event, from
  // reaching cancel.
  return (
    <ConfirmFrame confirmation={confirmation} onBack={useGoBack()} onCancel={() => confirmation.cancel()}>
      <SubAccountTransferConfirmFacts transaction={transaction} />
    </ConfirmFrame>
  )
}

export const SubAccountTransferConfirmStep = withTransaction(SubAccountTransferConfirm)
