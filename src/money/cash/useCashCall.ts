import { useContext } from 'react'
import { UserContext } from '../../app/contexts/contexts'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { useMoneyCall } from '../flow/useMoneyCall'
import { CashInput } from './CashInput'
import { cashCalls } from './cashCalls'
import type { CashFlow } from './cashFlows'

/** Begins the deposit or withdrawal that was chosen; its confirmation follows. */
export function useCashCall(flow: CashFlow) {
  const { currencyCode = '' } = useRouteParams()
  const user = useContext(UserContext)
  const { cancel, initiate } = cashCalls[flow.direction]
  return useMoneyCall({
    name: flow.name,
    action: 'initiate',
    values: useContext(CashInput),
    validate: async (chosen) => {
      const { validateCash } = await import('./validateCash')
      return validateCash(flow.direction, chosen, currencyCode, user)
    },
    send: initiate,
    callOff: cancel,
  })
}
