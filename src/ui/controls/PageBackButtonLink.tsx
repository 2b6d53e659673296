import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { RouteTarget } from '../pages/router'
import { PageExitLink } from './PageExitButton'

export const PageBackButtonLink = ({
  to = pageDashboardTransactionsAllRoute,
  replace,
}: Partial<RouteTarget>) => <PageExitLink look="back" to={to} replace={replace} />
