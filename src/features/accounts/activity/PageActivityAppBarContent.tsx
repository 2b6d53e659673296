import { RouteTabs } from '../../../ui/controls/RouteTabs'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { activityTabs } from './activityTabs'

const tabs = Object.entries(activityTabs).map(([transactionsType, { textId }]) => ({
  textId,
  to: expressRouteReverse('/wallet/transactions/:transactionsType', { transactionsType }),
}))

export const PageActivityAppBarContent = () => <RouteTabs tabs={tabs} />
