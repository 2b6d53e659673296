/*
 * Holds what surrounds the balances page: its route and title, the buttons of the app bar, and a
 * loader that imports the main part only when called.
 */
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../ui/controls/IconButtonLink'
import { DepositIcon } from '../../ui/controls/icons'
import { PageBackButtonLink } from '../../ui/controls/PageBackButtonLink'
import { useHasPage } from '../../ui/pages/HasPageContext'
import { pageWalletSubaccountsRoute } from '../subaccounts/subaccountPages'

const depositRoute = '/wallet/deposit'

/**
 * The account is optional, so `/wallet/balances` matches as well.
 */
export const route = '/wallet/balances/:accountID?'
export const title = 'global.Balances'
export const importMain = () => import('./PageWalletBalancesMain')

export const AppBarIconElementLeft = () => <PageBackButtonLink to={pageWalletSubaccountsRoute} />

export function AppBarIconElementRight() {
  const formatMessage = useFormatMessage()
  // Without a deposit page the button is left out, as its link would have no target.
  return useHasPage()(depositRoute) ? (
    <IconButtonLink aria-label={formatMessage('global.Deposit')} color="inherit" to={depositRoute}>
      <DepositIcon />
    </IconButtonLink>
  ) : null
}
