import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { RouteTarget } from '../pages/router'
import { PageExitLink } from './PageExitButton'

export const PageCloseButtonLink = ({
  to = pageDashboardTransactionsAllRoute,
  replace,
}: Partial<RouteTarget>) => <PageExitLink look="close" to={to} replace={replace} />
