export { PageBackButtonLink as AppBarIconElementLeft } from '../../../ui/controls/PageBackButtonLink'

export const route = '/wallet/banks-and-transactions'
export const title = 'Banks_and_Transactions'
export const importMain = () => import('./PageBanksAndTransactionsMain')
