import { useContext } from 'react'
import type { AccountTransaction } from '../../../../contract/records'
import { errorKeyOf, type ValidatedError } from '../../../../contract/ValidatedError'
import { EventsContext } from '../../../core/contexts/contexts'
import { cacheUpdates } from '../../../core/graphql/cacheUpdates'
import {
  type MoneyAction,
  type MoneyAnswer,
  type MoneyFlowName,
  publish,
} from '../../../core/services/AppEvent'
import type { Outcome } from '../../../core/services/outcomeOf'
import { type FormOptions, useForm } from '../../../ui/forms/useForm'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { addToHistoryEntry } from '../../../ui/pages/historyEntry'
import { useLocation } from '../../../ui/pages/router'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { transactionRoute } from '../../accounts/transactions/transactionRoute'
import { MoneyFlowContext } from './MoneyFlowContext'
import type { TransactionCall } from './updateTransaction'

export interface MoneyCallOptions<Values, Request>
  extends Omit<FormOptions<Values, Request>, 'canBeLeft' | 'isUnpaidIfLeft' | 'name' | 'submit'> {
  readonly name: MoneyFlowName
  readonly action: MoneyAction
  readonly send: (request: Request, requestID: string) => Promise<Outcome<MoneyAnswer>>
  /** For a call that creates a transaction: cancels it if the user leaves without confirming. */
  readonly callOff?: TransactionCall
  /**
   * Called when the transaction is in the cache. If there are two, this is the paying side. By default, the page of the
   * new transaction opens, where the user can confirm it.
   */
  readonly onSuccess?: (transaction: AccountTransaction) => void
  /** Lets the flow handle a refusal itself. Returns true if it has. */
  readonly onRefusal?: (key: string, error: ValidatedError) => boolean | Promise<boolean>
}

const paidSideOf = ({ transaction, transactions }: MoneyAnswer) =>
  transaction ?? transactions?.find(({ amount }) => amount < 0) ?? transactions?.[0]

/**
 * One call of a money flow, as a form: checks the values, sends the request, updates all screens and goes on. A refusal
 * is shown at its field. An answer without a transaction counts as lost. If the user has left in the meantime, the
 * answer only updates the cache, and `callOff` cancels what was created.
 */
export function useMoneyCall<Values extends object, Request = Values>({
  action,
  callOff,
  onRefusal,
  onSuccess,
  send,
  ...form
}: MoneyCallOptions<Values, Request>) {
  const events = useContext(EventsContext)
  const flow = useContext(MoneyFlowContext)
  const visit = useContext(VisitContext)
  const [, navigate] = useLocation()

  const bring = (result: MoneyAction, data: MoneyAnswer, updatesBefore: number) =>
    publish(events, { name: `${form.name}.${result}.success`, data, updatesBefore })

  return useForm<Values, Request>({
    ...form,
    canBeLeft: callOff !== undefined,
    isUnpaidIfLeft: action === 'cancel',
    submit: async (request, requestID) => {
      const { count: updatesBefore } = cacheUpdates
      const outcome = await send(request, requestID)
      if (outcome.kind === 'unanswered') return outcome
      if (outcome.kind === 'refused') {
        const key = errorKeyOf(outcome.error)
        return visit.isLeft || (key && (await onRefusal?.(key, outcome.error))) ? undefined : outcome
      }
      const transaction = paidSideOf(outcome.value)
      if (!transaction?.transID) return { kind: 'unanswered' }
      await bring(action, outcome.value, updatesBefore)

      const cancel = async () => {
        const { count } = cacheUpdates
        const cancelled = await callOff?.(transaction, crypto.randomUUID())
        if (cancelled?.kind === 'done') await bring('cancel', cancelled.value, count)
        // The cancellation may have failed because the money has moved. The user must see this, and not pay again.
        else if (cancelled) events.next({ name: 'cache.fetch.user' })
      }
      if (visit.isLeft) {
        await cancel()
        return undefined
      }
      if (callOff) flow.unconfirmed.set(transaction.transID, cancel)
      if (onSuccess) onSuccess(transaction)
      else {
        addToHistoryEntry({ createdTransID: transaction.transID })
        navigate(transactionRoute(transaction) ?? pageDashboardTransactionsAllRoute)
      }
      return undefined
    },
  })
}
