import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'

export const route = '/wallet/banks/link/trialDeposit'
export const title = 'global.Link Bank Account'
export const importMain = () => import('./PageWalletBankLinkMain')
export const AppBarIconElementLeft = () => <PageBackButtonLink to="/wallet/banks" />
