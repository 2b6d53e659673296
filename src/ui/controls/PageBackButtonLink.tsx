import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { RouteTarget } from './ButtonLink'
import { PageExitLink } from './PageExitButton'

export const PageBackButtonLink = ({
  to = pageDashboardTransactionsAllRoute,
  replace,
}: Partial<RouteTarget>) => <PageExitLink look="back" to={to} replace={replace} />
