import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import type { PageTitle } from '../../../ui/pages/PageDefinition'

export const route = '/wallet/banks/:bankID/verify/:complete?'
export const example = { complete: '1' }
export const title: PageTitle = (_, { complete }) =>
  complete ? 'global.Verification Success' : 'global.Verification Deposits'
export const importMain = () => import('./PageWalletBankVerifyMain')
export const AppBarIconElementLeft = () => <PageBackButtonLink to="/wallet/banks" />
