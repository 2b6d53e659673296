import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../../ui/controls/IconButtonLink'
import { PlusIcon } from '../../../ui/controls/icons'
import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import { PageCloseButtonLink } from '../../../ui/controls/PageCloseButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { StatementsLink } from '../statements/StatementsLink'

export const pageWalletSubaccountsRoute = '/wallet/subaccounts'
const pageWalletSubAccountCreateRoute = '/wallet/subaccounts/create'
export const pageWalletSubAccountDetailsRoute = '/wallet/subaccounts/:accountID'

function AddAccountLink() {
  const { hasOnlyCash } = useContext(MetadataContext)
  const formatMessage = useFormatMessage()
  return hasOnlyCash ? null : (
    <IconButtonLink aria-label={formatMessage('global.Create_Account')} to={pageWalletSubAccountCreateRoute}>
      <PlusIcon />
    </IconButtonLink>
  )
}

/** The pages for the user's accounts: the list, one account, and a new account. */
export const subaccountPages: readonly PageDefinition[] = [
  {
    route: pageWalletSubaccountsRoute,
    title: 'global.My_Accounts',
    importMain: () => import('./PageWalletSubAccountListMain'),
    AppBarIconElementLeft: PageBackButtonLink,
    AppBarIconElementRight: AddAccountLink,
  },
  {
    route: pageWalletSubAccountCreateRoute,
    title: 'global.Create_Account',
    importMain: () => import('./PageWalletSubAccountCreateMain'),
    AppBarIconElementLeft: PageCloseButtonLink,
  },
  {
    route: pageWalletSubAccountDetailsRoute,
    title: 'Account_Details',
    importMain: () => import('./PageWalletSubAccountDetailsMain'),
    AppBarIconElementLeft: () => <PageBackButtonLink to={pageWalletSubaccountsRoute} />,
    AppBarIconElementRight: StatementsLink,
  },
]
