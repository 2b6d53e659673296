import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'

export const route = '/wallet/paycards/link'
export const title = 'Link_Pay_Card'
export const importMain = () => import('./PageWalletPayCardLinkMain')
export const AppBarIconElementLeft = () => <PageBackButtonLink to="/wallet/paycards" />
