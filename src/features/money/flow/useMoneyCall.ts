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
  /** For a call that creates a transaction: ends it again when its user leaves without confirming. */
  readonly callOff?: TransactionCall
  /**
   * Goes on, with the transaction in the cache; of two sides it is the one that pays. If not given, the page of the
   * new transaction follows, where it waits for its confirmation.
   */
  readonly onSuccess?: (transaction: AccountTransaction) => void
  /** A refusal to which the flow has an answer of its own: returns true when it took it. */
  readonly onRefusal?: (key: string, error: ValidatedError) => boolean | Promise<boolean>
}

const paidSideOf = ({ transaction, transactions }: MoneyAnswer) =>
  transaction ?? transactions?.find(({ amount }) => amount < 0) ?? transactions?.[0]

/**
 * One call of a money flow, as a form: check, send, bring the result to all screens, go on. A refusal shows at its field;
 * an answer that names no transaction counts as lost. When the user has left meanwhile, only the result counts.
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
        // It may have been paid unheard of, and must not be paid anew.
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
