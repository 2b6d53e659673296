import type { TypedDocumentNode } from '@apollo/client'
import { useFragment } from '@apollo/client/react'
import { useContext, useEffect } from 'react'
import { useLocation } from 'wouter'
import fragments from '../../../contract/documents/fragments.graphql'
import type { AccountTransaction } from '../../../contract/records'
import { UserContext } from '../../app/contexts/contexts'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'

/**
 * The transaction that the route names by `transID`. Null while there is none: someone who follows an old link goes to
 * the dashboard.
 */
export const useTransaction = (): AccountTransaction | null => {
  const { transID } = useRouteParams()
  const { id: userID } = useContext(UserContext)
  const [, navigate] = useLocation()
  const { complete, data } = useFragment({
    fragment: fragments as TypedDocumentNode<AccountTransaction>,
    fragmentName: 'TransactionNetworkFields',
    from: `AccountTransaction:${Number(transID)}`,
  })
  const isMissing = userID !== 0 && !complete
  useEffect(() => {
    if (isMissing) navigate(pageDashboardTransactionsAllRoute, { replace: true })
  }, [isMissing, navigate])
  return complete ? (data as AccountTransaction) : null
}
