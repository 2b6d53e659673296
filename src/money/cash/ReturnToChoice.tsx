import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { Redirect } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import type { CashFlow } from './cashFlows'

/** Leads from the details back to amount and method, which show what is wrong with them. */
export function ReturnToChoice({ flow }: { readonly flow: CashFlow }) {
  const { currencyCode = '' } = useRouteParams()
  const route = `${flow.base}/currency/:currencyCode/general` as const
  return <Redirect replace to={expressRouteReverse(route, { currencyCode })} />
}
