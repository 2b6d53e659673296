/*
 * Shows a conversion for confirmation and connects the page's buttons to the accept and cancel
 * calls through `useConfirmation`. Going back and cancelling both call off the conversion, and
 * differ only in where the user goes next.
 */
import type { AccountTransaction } from '../../../../contract/records'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { useConfirmation } from '../flow/useConfirmation'
import { ConversionConfirmFacts } from './conversionFacts'
import { acceptConversion, cancelConversion } from './convertCalls'

function ConvertConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  const goBack = useGoBack()
  const leave = useLeaveFlow()
  const confirmation = useConfirmation({
    name: 'wallet.convert',
    transaction,
    accept: acceptConversion,
    cancel: cancelConversion,
  })
  // Neither button navigates directly. Each passes its navigation to `confirmation.cancel`, so
  // that the conversion isn't simply left open.
  return (
    <ConfirmFrame
      confirmation={confirmation}
      onBack={() => confirmation.cancel(goBack)}
      onCancel={() => confirmation.cancel(leave)}
    >
      <ConversionConfirmFacts transaction={transaction} />
    </ConfirmFrame>
  )
}

export const ConvertConfirmStep = withTransaction(ConvertConfirm)
