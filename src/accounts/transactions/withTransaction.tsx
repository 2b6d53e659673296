import type { ComponentType } from 'react'
import type { AccountTransaction } from '../../../contract/records'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { StepFrame } from '../../ui/pages/flow/StepFrame'
import { useTransaction } from './useTransaction'

/** Gives a step the transaction that its address names, and stands in its place while that is looked for. */
export const withTransaction = <Props extends object>(
  Step: ComponentType<Props & { readonly transaction: AccountTransaction }>,
) =>
  function TransactionStep(props: Props) {
    const transaction = useTransaction()
    return transaction ? (
      <Step key={transaction.transID} {...props} transaction={transaction} />
    ) : (
      <StepFrame>
        <CenteredSpinner />
      </StepFrame>
    )
  }
