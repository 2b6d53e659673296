import { useContext } from 'react'
import type { AccountTransaction } from '../../../contract/records'
import { errorKeyOf, type ValidatedError } from '../../../contract/ValidatedError'
import { ConfigContext, EventsContext } from '../../app/contexts/contexts'
import type { MoneyAnswer, MoneyResultName } from '../../app/services/AppEvent'
import type { Outcome } from '../../app/services/outcomeOf'
import { type FormOptions, useForm } from '../../ui/forms/useForm'

interface MoneyCallOptions<Values, Request> extends Omit<FormOptions<Values, Request>, 'submit'> {
  readonly send: (baseUrl: string, request: Request, requestID: string) => Promise<Outcome<MoneyAnswer>>
  /** The event that brings the new transaction and balances to all screens. */
  readonly success: MoneyResultName
  /** Goes on to the next step; the transaction is in the cache by then. */
  readonly onSuccess: (transaction: AccountTransaction) => void
  /** A refusal to which the flow has an answer of its own: returns true when it took it. */
  readonly onRefusal?: (key: string, error: ValidatedError) => boolean | Promise<boolean>
}

/**
 * One call of a money flow, as a form: check, send, bring the result to all screens, go on. A refusal shows at its field;
 * an answer that names no transaction counts as lost.
 */
export function useMoneyCall<Values extends object, Request = Values>(
  options: MoneyCallOptions<Values, Request>,
) {
  const { onRefusal, onSuccess, send, success, ...form } = options
  const { location } = useContext(ConfigContext)
  const events = useContext(EventsContext)

  return useForm<Values, Request>({
    ...form,
    submit: async (request, requestID) => {
      const outcome = await send(location.url, request, requestID)
      if (outcome.kind === 'refused') {
        const key = errorKeyOf(outcome.error)
        return key && (await onRefusal?.(key, outcome.error)) ? undefined : outcome
      }
      if (outcome.kind === 'unanswered') return outcome
      const { transaction } = outcome.value
      if (!transaction?.transID) return { kind: 'unanswered' }
      await new Promise<void>((resolve) =>
        events.next({ name: success, data: outcome.value, onUpdate: resolve }),
      )
      onSuccess(transaction)
      return undefined
    },
  })
}
