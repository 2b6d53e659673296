/*
 * Connects the shared cash input, the route's currency and the active user to the call that
 * creates a deposit or withdrawal. Validation runs the general order check and the details check
 * of the chosen method, then merges both results into one request. The flag
 * `needsTransactionReason` lives in the shared input: sending clears it, and a refusal with that
 * key sets it again.
 */
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import type { Checked } from '../../../ui/forms/schemaValidator'
import { connectionFailed, joinErrors } from '../../../ui/forms/validationErrors'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { useMoneyCall } from '../flow/useMoneyCall'
import { CashInput, type CashValues } from './CashInput'
import { type CashRequest, cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'

/** Checks the details that a method needs, and returns what they add to the request. */
export type CheckDetails = (values: CashValues) => Promise<Checked<object>>

const noDetails: CheckDetails = async () => ({ error: null, value: {} })

/** Creates the chosen deposit or withdrawal. Then its confirmation opens. */
export function useCashCall(flow: CashFlow, checkDetails = noDetails) {
  const { currencyCode = '' } = useRouteParams()
  const user = useContext(UserContext)
  const input = useContext(CashInput)
  const { cancel, initiate } = cashCalls[flow.direction]
  return useMoneyCall({
    name: flow.name,
    action: 'initiate',
    values: input,
    unansweredError: connectionFailed,
    validate: async (chosen): Promise<Checked<CashRequest>> => {
      const { validateCash } = await import('./validateCash')
      const order = validateCash(flow.direction, chosen, currencyCode, user)
      // The details are checked even if the order has errors, so that the user sees both sets at
      // once.
      const details = await checkDetails(chosen)
      const error = joinErrors(order.error, details.error)
      // The details are spread last and win over the order. For example, the `subType` from
      // `validateReceiver` replaces the one the user chose.
      return error ? { error } : { error, value: { ...(order.value as CashRequest), ...details.value } }
    },
    send: (...call) => {
      input.setValues({ needsTransactionReason: false })
      return initiate(...call)
    },
    callOff: cancel,
    onRefusal: (key) => {
      const needsTransactionReason = key === 'needsTransactionReason'
      input.setValues({ needsTransactionReason })
      return needsTransactionReason
    },
  })
}
