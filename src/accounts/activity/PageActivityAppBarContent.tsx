import { RouteTabs } from '../../ui/controls/RouteTabs'
import { expressRouteReverse } from '../../ui/pages/routes'
import { useSubmitting } from '../../ui/pages/VisitContext'
import { activityTabs } from './activityTabs'

const tabs = Object.entries(activityTabs).map(([transactionsType, { textId }]) => ({
  textId,
  to: expressRouteReverse('/wallet/transactions/:transactionsType', { transactionsType }),
}))

export const PageActivityAppBarContent = () => <RouteTabs disabled={useSubmitting()} tabs={tabs} />
