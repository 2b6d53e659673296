export { PageBackButton as AppBarIconElementLeft } from '../../../ui/controls/PageBackButton'
export { StatementsLink as AppBarIconElementRight } from '../statements/StatementsLink'
export { PageActivityAppBarContent as AppBarContent } from './PageActivityAppBarContent'

export const route = '/wallet/transactions/:transactionsType'
export const example = { transactionsType: 'all' }
export const title = 'global.Activity'
export const importMain = () => import('./PageActivityMain')
