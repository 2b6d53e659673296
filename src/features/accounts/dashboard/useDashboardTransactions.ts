import { useApolloClient, useQuery } from '@apollo/client/react'
import { useContext } from 'react'
import transactionsArchivedQuery from '../../../../contract/documents/TransactionsArchived.graphql'
import { UserContext } from '../../../core/contexts/contexts'
import { mergeDashboardTransactions } from './dashboardTransactions'

export const useDashboardTransactions = () => {
  const { activeAccount, id: userID } = useContext(UserContext)
  const options = { query: transactionsArchivedQuery, variables: { userID } }
  useQuery(options.query, { variables: options.variables })
  // The user and this query are updated one after the other. Reading the cache gives both lists in the same state, so
  // that an archived row collapses instead of disappearing.
  const archived = useApolloClient().readQuery(options)?.transactionsArchived?.archivedTransactions ?? []
  return mergeDashboardTransactions(activeAccount.transactions, archived, activeAccount.accountID)
}
