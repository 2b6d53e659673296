export { MenuButton as AppBarIconElementRight } from '../../../ui/controls/MenuButton'

export const route = '/dashboard/cases'
export const title = 'global.Home'
export const isPlace = true
export const importMain = () => import('./PageLegalCasesDashboardMain')
