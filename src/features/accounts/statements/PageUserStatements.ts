export { PageBackButton as AppBarIconElementLeft } from '../../../ui/controls/PageBackButton'

export const route = '/user/statements'
export const title = 'global.Statements'
export const importMain = () => import('./PageUserStatementsMain')
