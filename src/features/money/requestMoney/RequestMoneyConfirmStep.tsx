import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { TransferConfirmFacts } from '../../accounts/receipt/transferFacts'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { useConfirmation } from '../flow/useConfirmation'
import { cancelRequest, confirmRequest } from './requestMoneyCalls'

/** The user checks a request before it goes to the payer. Then the page of the pending request opens. */
function RequestMoneyConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  const confirmation = useConfirmation({
    name: 'wallet.request-money',
    transaction,
    accept: confirmRequest,
    cancel: cancelRequest,
    // Another window has confirmed the request. This alone moves no money.
    endingOf: (key) => (key === 'transactionAlreadyComplete' ? TRANS_STATE.PENDING : undefined),
  })
  return (
    <ConfirmFrame confirmation={confirmation} onBack={useGoBack()} onCancel={() => confirmation.cancel()}>
      <div id="wallet-request-money-confirm">
        <TransferConfirmFacts transaction={transaction} />
      </div>
    </ConfirmFrame>
  )
}

export const RequestMoneyConfirmStep = withTransaction(RequestMoneyConfirm)
