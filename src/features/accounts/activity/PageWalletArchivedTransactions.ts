export { PageBackButton as AppBarIconElementLeft } from '../../../ui/controls/PageBackButton'

export const route = '/wallet/transactions/archived'
export const title = 'global.Archived_Transactions'
export const importMain = () => import('./ArchivedTransactionsMain')
