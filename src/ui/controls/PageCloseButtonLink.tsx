import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { Path } from '../pages/Path'
import { PageExitLink } from './PageExitButton'

export const PageCloseButtonLink = ({ to = pageDashboardTransactionsAllRoute }: { readonly to?: Path }) => (
  <PageExitLink look="close" to={to} />
)
