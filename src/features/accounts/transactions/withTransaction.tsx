import type { ComponentType } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { StepFrame } from '../../../ui/pages/flow/StepFrame'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { transactionRoute } from './transactionRoute'
import { useTransaction } from './useTransaction'

const flowOf = (path: string) => path.replace(/\/id\/.*/, '')

/** Passes the transaction that the URL names to a step. Shows a spinner while it is being searched for. */
export const withTransaction = <Props extends object>(
  Step: ComponentType<Props & { readonly transaction: AccountTransaction }>,
) =>
  function TransactionStep(props: Props) {
    const transaction = useTransaction()
    const [path] = useLocation()
    const own = transaction && transactionRoute(transaction)
    // A typed URL may name another type of transaction.
    if (own && flowOf(own) !== flowOf(path)) return <Redirect to={own} replace />
    return transaction ? (
      <Step key={transaction.transID} {...props} transaction={transaction} />
    ) : (
      <StepFrame>
        <CenteredSpinner />
      </StepFrame>
    )
  }
