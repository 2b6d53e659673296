import { useApolloClient } from '@apollo/client/react'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { useLocation } from '../../../ui/pages/router'
import { findTransaction } from './findTransaction'
import { useCachedTransaction } from './useCachedTransaction'

/**
 * The current state of the transaction whose `transID` is in the URL. Null while it is being searched for. If it
 * doesn't exist, the dashboard opens.
 */
export const useTransaction = () => {
  const client = useApolloClient()
  const user = useContext(UserContext)
  const [, navigate] = useLocation()
  const { transID } = useRouteParams()
  const transaction = useCachedTransaction(transID)
  const [error, setError] = useState<unknown>(null)

  const find = useEffectEvent((id: string | undefined, signal: AbortSignal) =>
    findTransaction(client, user, Number(id), signal),
  )
  const isMissing = user.id !== 0 && !transaction
  useEffect(() => {
    if (!isMissing) return
    const search = new AbortController()
    find(transID, search.signal).then(
      (isFound) => {
        if (!isFound && !search.signal.aborted) navigate(pageDashboardTransactionsAllRoute, { replace: true })
      },
      (reason) => {
        if (!search.signal.aborted) setError(reason)
      },
    )
    return () => search.abort()
  }, [isMissing, navigate, transID])

  // If the search has failed, the transaction may still exist. The page offers to load again.
  if (error) throw error
  return transaction
}
