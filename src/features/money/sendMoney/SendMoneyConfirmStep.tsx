import { useContext } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { obrinCodeAmount } from '../../../../contract/terms'
import { MetadataContext } from '../../../core/contexts/contexts'
import { useGoBack } from '../../../ui/controls/useGoBack'
import { TransferConfirmFacts } from '../../accounts/receipt/transferFacts'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { MFAVerifyDialog } from '../../auth/security/MFAVerifyDialog'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { endingByCardProcessor } from '../flow/endingByCardProcessor'
import { useConfirmation } from '../flow/useConfirmation'
import { noAmount, RecipientInput } from '../recipient/RecipientInput'
import { acceptTransfer, cancelTransfer } from './transferCalls'

/** Every way out of this page except Confirm cancels the transfer. */
function SendMoneyConfirm({ transaction }: { readonly transaction: AccountTransaction }) {
  const { largeTransfersNeedCode } = useContext(MetadataContext)
  const input = useContext(RecipientInput)
  const goBack = useGoBack()
  const confirmation = useConfirmation({
    name: 'wallet.send-money',
    transaction,
    accept: acceptTransfer,
    cancel: cancelTransfer,
    needsCode: largeTransfersNeedCode && Math.abs(transaction.amount) >= obrinCodeAmount / 100,
    endingOf: endingByCardProcessor,
  })
  const goBackToForm = () => confirmation.cancel(goBack)
  const cancel = () =>
    confirmation.cancel(() => {
      input.setValues(noAmount)
      goBack()
    })
  return (
    <ConfirmFrame confirmation={confirmation} onBack={goBackToForm} onCancel={cancel}>
      <div id="wallet-send-money-confirm">
        <TransferConfirmFacts transaction={transaction} />
      </div>
      <MFAVerifyDialog
        open={confirmation.gate === 'code'}
        onVerified={confirmation.pass}
        onCancel={cancel}
        onBack={goBackToForm}
      />
    </ConfirmFrame>
  )
}

export const SendMoneyConfirmStep = withTransaction(SendMoneyConfirm)
