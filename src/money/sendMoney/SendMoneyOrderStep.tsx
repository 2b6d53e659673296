import { useContext } from 'react'
import { ArchiveTransactionIconButton } from '../../accounts/archive/ArchiveTransactionIconButton'
import {
  CreatedRow,
  DescriptionRow,
  NameRow,
  StatusRow,
  TransactionRow,
  TransactionUserRow,
} from '../../accounts/receipt/factRows'
import { LegalRow } from '../../accounts/receipt/LegalRow'
import { AmountRow, FeeRow, TotalCreditOrDeductionRow } from '../../accounts/receipt/moneyRows'
import { ReceiptHeader } from '../../accounts/receipt/ReceiptHeader'
import { useTransaction } from '../../accounts/transactions/useTransaction'
import { UserContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { DividerRow } from '../../ui/layout/DividerRow'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { useLeaveFlow } from '../../ui/pages/flow/FlowContext'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useOrderErrorText } from '../flow/useOrderErrorText'

/** The receipt. */
export function SendMoneyOrderStep() {
  const transaction = useTransaction()
  const user = useContext(UserContext)
  const leave = useLeaveFlow()
  const errorText = useOrderErrorText('wallet.send-money')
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
      <ReceiptHeader transaction={transaction} />
      <RowsContainer id="wallet-send-money-order">
        <NameRow user={user} />
        <StatusRow transaction={transaction} />
        <TransactionRow transaction={transaction} />
        <CreatedRow transaction={transaction} />
        <AmountRow transaction={transaction} />
        <TransactionUserRow transaction={transaction} />
        <DescriptionRow transaction={transaction} />
        <DividerRow />
        <FeeRow showType transaction={transaction} />
        <TotalCreditOrDeductionRow transaction={transaction} />
      </RowsContainer>
      <LegalRow user={user} />
    </StepFrame>
  )
}
