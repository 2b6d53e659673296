import Typography from '@mui/material/Typography'
import { TRANS_SUB_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { LinkedAccountRow } from '../../accounts/receipt/LinkedAccountRow'
import { AmountRow, FeeRow, TotalRow } from '../../accounts/receipt/moneyRows'
import { FactRow } from '../../accounts/receipt/partnerRows'
import { receiptRoute } from '../../accounts/transactions/transactionRoute'
import { withTransaction } from '../../accounts/transactions/withTransaction'
import { MFAVerifyDialog } from '../../auth/security/MFAVerifyDialog'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { AuthorizationDialog } from '../../ui/controls/AuthorizationDialog'
import { useGoBack } from '../../ui/controls/useGoBack'
import { DividerRow } from '../../ui/layout/DividerRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { useLeaveFlow } from '../../ui/pages/flow/FlowContext'
import { Redirect } from '../../ui/pages/router'
import { ConfirmFrame } from '../flow/ConfirmFrame'
import { useConfirmation } from '../flow/useConfirmation'
import { cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'

interface Props {
  readonly flow: CashFlow
  readonly transaction: AccountTransaction
}

/** Only a bank transfer can be confirmed here. Of a partner's order there is the receipt. */
export const CashConfirmStep = withTransaction<Pick<Props, 'flow'>>(({ flow, transaction }: Props) => {
  const receipt = receiptRoute(transaction)
  return transaction.transSubTypeID === TRANS_SUB_TYPE.ACH || !receipt ? (
    <BankTransferConfirm flow={flow} transaction={transaction} />
  ) : (
    <Redirect replace to={receipt} />
  )
})

/** The last look before money moves between the wallet and a bank. */
function BankTransferConfirm({ flow, transaction }: Props) {
  const goBack = useGoBack()
  const leave = useLeaveFlow()
  const { accept, cancel } = cashCalls[flow.direction]
  const confirmation = useConfirmation({
    name: flow.name,
    transaction,
    accept,
    cancel,
    needsAgreement: true,
  })
  const { close, gate, pass } = confirmation
  return (
    <ConfirmFrame
      confirmation={confirmation}
      onBack={() => (flow.direction === 'deposit' ? goBack() : confirmation.cancel(goBack))}
      onCancel={() => confirmation.cancel(leave)}
    >
      <AmountRow isHeadline transaction={transaction} />
      <RowsContainer>
        <FeeRow isMath transaction={transaction} />
        <DividerRow />
        <TotalRow transaction={transaction} />
      </RowsContainer>
      <RowsContainer>
        <Typography component="h2" variant="h5" sx={{ pb: 0.5 }}>
          <FormattedMessage id={flow.texts.method} />
        </Typography>
        <LinkedAccountRow transaction={transaction} />
        <FactRow label="Arrival" value={<FormattedMessage id="One_To_Three_Business_Days" />} />
      </RowsContainer>
      <AuthorizationDialog open={gate === 'agreement'} onAgree={pass} onCancel={close}>
        <FormattedMessage id={flow.texts.agreement} />
      </AuthorizationDialog>
      <MFAVerifyDialog open={gate === 'code'} onVerified={pass} onCancel={close} />
    </ConfirmFrame>
  )
}
