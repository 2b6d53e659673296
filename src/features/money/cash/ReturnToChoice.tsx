import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import type { CashFlow } from './cashFlows'

interface Props {
  readonly flow: CashFlow
}

/** The page on which the user chooses the amount and the method. */
export const useChoicePath = ({ base }: CashFlow) => {
  const { currencyCode = '' } = useRouteParams()
  const route = `${base}/currency/:currencyCode/general` as const
  return expressRouteReverse(route, { currencyCode })
}

/** Goes back from the details to the amount and the method, where their errors are shown. */
export const ReturnToChoice = ({ flow }: Props) => <Redirect replace to={useChoicePath(flow)} />
