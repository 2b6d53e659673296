import Card from '@mui/material/Card'
import { useContext } from 'react'
import { isAccountApproved } from '../../../../contract/isAccountApproved'
import { UserContext } from '../../../core/contexts/contexts'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { accountComparator } from '../accountComparator'
import { SubAccountListItem } from './SubAccountListItem'
import { pageWalletSubAccountDetailsRoute } from './subaccountPages'

/** All accounts that the user can use, with their balances. */
function PageWalletSubAccountListMain() {
  const { accounts } = useContext(UserContext)
  return (
    <Card component="ul" sx={{ m: 0, p: 0 }}>
      {accounts
        .filter(isAccountApproved)
        .toSorted(accountComparator)
        .map((account) => (
          <li key={account.accountID}>
            <SubAccountListItem
              account={account}
              to={expressRouteReverse(pageWalletSubAccountDetailsRoute, { accountID: account.accountID })}
            />
          </li>
        ))}
    </Card>
  )
}

export default withPageDefaults()(PageWalletSubAccountListMain)
