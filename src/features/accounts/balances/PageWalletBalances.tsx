import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../../ui/controls/IconButtonLink'
import { DepositIcon } from '../../../ui/controls/icons'
import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import { cashMethodsFor } from '../../money/cash/cashMethods'
import { pageWalletSubaccountsRoute } from '../subaccounts/subaccountPages'

const depositRoute = '/wallet/deposit'

export const route = '/wallet/balances/:accountID?'
export const title = 'global.Balances'
export const importMain = () => import('./PageWalletBalancesMain')

export const AppBarIconElementLeft = () => <PageBackButtonLink to={pageWalletSubaccountsRoute} />

export function AppBarIconElementRight() {
  const formatMessage = useFormatMessage()
  const hasDeposit = cashMethodsFor(useContext(MetadataContext), 'deposit', 'USD').length > 0
  return hasDeposit ? (
    <IconButtonLink aria-label={formatMessage('global.Deposit')} color="inherit" to={depositRoute}>
      <DepositIcon />
    </IconButtonLink>
  ) : null
}
