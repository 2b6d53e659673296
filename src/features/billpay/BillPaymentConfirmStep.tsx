import { TRANS_STATE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { useGoBack } from '../../ui/controls/useGoBack'
import { useLeaveFlow } from '../../ui/pages/flow/FlowContext'
import { withTransaction } from '../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../money/flow/ConfirmFrame'
import { useConfirmation } from '../money/flow/useConfirmation'
import { BillPaymentFacts } from './BillPaymentFacts'
import { acceptBill, cancelBill } from './billPayCalls'

/** After these refusals the payment is over. After any other refusal the user can still confirm it. */
const endingKeys = [
  'aboveMaxAmount',
  'duplicateTransactionFailure',
  'fundsUnavailable',
  'galileo error',
  'minimumReferenceNumber',
  'thirdPartyOutage',
]

function BillPaymentConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  const goBack = useGoBack()
  const leave = useLeaveFlow()
  const confirmation = useConfirmation({
    name: 'wallet.pay-bills',
    transaction,
    accept: acceptBill,
    cancel: cancelBill,
    endingOf: (key) => (endingKeys.includes(key) ? TRANS_STATE.CANCELED_FROM_INITIATED : undefined),
  })
  return (
    <ConfirmFrame
      confirmation={confirmation}
      onBack={() => confirmation.cancel(goBack)}
      onCancel={() => confirmation.cancel(leave)}
    >
      <BillPaymentFacts transaction={transaction} />
    </ConfirmFrame>
  )
}

export const BillPaymentConfirmStep = withTransaction(BillPaymentConfirm)
