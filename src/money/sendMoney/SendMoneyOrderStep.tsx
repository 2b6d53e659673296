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
import { useTransaction } from '../../accounts/transactions/useTransaction'
import { UserContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { useErrorText } from '../../ui/forms/useErrorText'
import { DividerRow } from '../../ui/layout/DividerRow'
import { ErrorRow } from '../../ui/layout/ErrorRow'
import { RowsContainer } from '../../ui/layout/RowsContainer'
import { useLeaveFlow } from '../../ui/pages/flow/FlowContext'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { RecipientInput } from '../flow/RecipientInput'

/** The receipt. */
export function SendMoneyOrderStep() {
  const transaction = useTransaction()
  const user = useContext(UserContext)
  const leave = useLeaveFlow()
  const errorTextOf = useErrorText('wallet.send-money')
  // Why the card's processor refused, when the confirmation ended here.
  const [error] = useContext(RecipientInput).get().validationErrors
  if (!transaction) return null

  return (
    <StepFrame
      rightAction={<ArchiveTransactionIconButton transaction={transaction} />}
      next={
        <Button variant="contained" onClick={leave}>
          <FormattedMessage id="global.Done" />
        </Button>
      }
    >
      <ErrorRow errorText={error && errorTextOf(error)} />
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
