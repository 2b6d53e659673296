import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { PageSheet } from '../../../ui/layout/Sheet'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { ActivityTransactionList } from './ActivityTransactionList'
import { type ActivityTab, activityTabs } from './activityTabs'

const isTab = (name: string): name is ActivityTab => Object.hasOwn(activityTabs, name)

/** The whole history of the active account. */
function PageActivityMain() {
  const { activeAccount } = useContext(UserContext)
  const { transactionsType = '' } = useRouteParams()
  const tab = isTab(transactionsType) ? transactionsType : 'all'
  return (
    <PageSheet>
      <ActivityTransactionList key={`${activeAccount.accountID} ${tab}`} tab={tab} />
    </PageSheet>
  )
}

export default withPageDefaults({ containerWrap: false })(PageActivityMain)
