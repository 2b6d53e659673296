import { pageDashboardTransactionsAllRoute } from '../pages/dashboardRoutes'
import type { Path } from '../pages/Path'
import { PageExitLink } from './PageExitButton'

export const PageBackButtonLink = ({ to = pageDashboardTransactionsAllRoute }: { readonly to?: Path }) => (
  <PageExitLink look="back" to={to} />
)
