import type { ApolloClient } from '@apollo/client'
import transactionsArchivedQuery from '../../../contract/documents/TransactionsArchived.graphql'
import pages from '../../../contract/documents/transactionPages.graphql'
import type { AccountTransaction, User } from '../../../contract/records'
import { transactionsPerPage } from '../../../contract/transactionsPerPage'
import type { TransactionPageQuery } from '../../app/graphql/fetchTransactions'
import { cursorAfter, firstCursor } from '../../app/graphql/makeCache'
import { writeRecord } from '../../app/graphql/writeRecord'

const listQueries: readonly TransactionPageQuery[] = [
  pages.TransactionsComplete,
  pages.TransactionsPending,
  pages.TransactionsInitiated,
]

/** A list of the host that comes page by page, with the date by which it goes on. */
interface PagedList {
  readonly date: 'sortDate' | 'updateDate'
  readonly loadPage: (cursor: number) => Promise<readonly AccountTransaction[]>
}

const answerOf = <Data>({ data, error }: { data?: Data; error?: unknown }) => {
  if (error || !data) throw error ?? new Error('A list of transactions has no answer.')
  return data
}

const listsOf = (client: ApolloClient, { accounts, id: userID }: User): PagedList[] => [
  {
    date: 'updateDate',
    loadPage: async (cursor) => {
      const variables = { cursor, userID }
      const answer = client.query({ query: transactionsArchivedQuery, variables, fetchPolicy: 'no-cache' })
      return answerOf(await answer).transactionsArchived?.archivedTransactions ?? []
    },
  },
  ...accounts.flatMap(({ accountID }) =>
    listQueries.map(
      (query): PagedList => ({
        date: 'sortDate',
        loadPage: async (cursor) => {
          const variables = { accountID, cursor, userID }
          const data = answerOf(await client.query({ query, variables, fetchPolicy: 'no-cache' }))
          return Object.values(data)[0]?.transactions ?? []
        },
      }),
    ),
  ),
]

const searchList = async ({ date, loadPage }: PagedList, transID: number, signal: AbortSignal) => {
  let cursor = firstCursor
  // Ids grow with time, so it is no older than any with a smaller id: a dead link doesn't load the whole history.
  let earliest = 0
  while (cursor > earliest && !signal.aborted) {
    const page = await loadPage(cursor)
    const found = page.find((transaction) => transaction.transID === transID)
    if (found || page.length < transactionsPerPage) return found
    const dates = page.map((transaction) => transaction[date])
    cursor = cursorAfter(cursor, dates)
    const older = page.filter((transaction) => transaction.transID < transID)
    earliest = Math.max(earliest, ...older.map(({ createDate }) => createDate))
  }
  return undefined
}

/**
 * Looks through all of a user's lists for a transaction that the client does not hold, and brings it into the cache. It
 * joins no list there, which would show a gap around it. Says whether there is such a transaction.
 */
export const findTransaction = async (
  client: ApolloClient,
  user: User,
  transID: number,
  signal: AbortSignal,
) => {
  const searches = listsOf(client, user).map(async (list) => {
    const found = await searchList(list, transID, signal)
    if (found && !signal.aborted) writeRecord(client.cache, { ...found })
    return found !== undefined
  })
  return (await Promise.all(searches)).includes(true)
}
