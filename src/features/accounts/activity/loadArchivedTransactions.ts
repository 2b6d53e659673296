import type { ApolloClient } from '@apollo/client'
import transactionsArchivedQuery from '../../../../contract/documents/TransactionsArchived.graphql'
import { transactionsPerPage } from '../../../../contract/transactionsPerPage'
import { newestOf } from '../../../core/graphql/cacheUpdates'
import { cursorAfter } from '../../../core/graphql/makeCache'
import { writeRecord } from '../../../core/graphql/writeRecord'

/**
 * Loads the next older archived transactions into the cache. Returns the cursor for those after them, or 0 at the end.
 */
export const loadArchivedTransactions = async (client: ApolloClient, userID: number, cursor: number) => {
  const { data, error } = await client.query({
    query: transactionsArchivedQuery,
    variables: { cursor, userID },
    fetchPolicy: 'no-cache',
  })
  const archivedTransactions = data?.transactionsArchived?.archivedTransactions
  if (!archivedTransactions) throw error ?? new Error('The archived transactions have no answer.')
  const newest = archivedTransactions.map((transaction) => newestOf(client.cache, transaction))
  writeRecord(client.cache, { __typename: 'User', id: userID, archivedTransactions: newest })
  if (archivedTransactions.length < transactionsPerPage) return 0
  const dates = archivedTransactions.map(({ updateDate }) => updateDate)
  return cursorAfter(cursor, dates)
}
