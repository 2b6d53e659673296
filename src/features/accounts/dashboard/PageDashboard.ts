import type { User } from '../../../../contract/records'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'

export { MenuButton as AppBarIconElementRight } from '../../../ui/controls/MenuButton'

export const route = '/dashboard/transactions/:transactionsType'
export const example = { transactionsType: 'all' }
export const title = ({ activeAccount }: User) => (activeAccount.isDebit ? 'Card' : 'global.Cash')
export const isPlace = true
export const importMain = () => import('./PageDashboardMain')
export const redirects = (['/dashboard', '/dashboard/transactions'] as const).map((from) => ({
  from,
  to: pageDashboardTransactionsAllRoute,
}))
