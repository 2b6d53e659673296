import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import type { CashFlow } from './cashFlows'

interface Props {
  readonly flow: CashFlow
}

/** Where amount and method are chosen. */
export const useChoicePath = ({ base }: CashFlow) => {
  const { currencyCode = '' } = useRouteParams()
  const route = `${base}/currency/:currencyCode/general` as const
  return expressRouteReverse(route, { currencyCode })
}

/** Leads from the details back to amount and method, which show what is wrong with them. */
export const ReturnToChoice = ({ flow }: Props) => <Redirect replace to={useChoicePath(flow)} />
