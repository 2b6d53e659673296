import type { ApolloClient } from '@apollo/client'
import transactionsArchivedQuery from '../../../../contract/documents/TransactionsArchived.graphql'
import pages from '../../../../contract/documents/transactionPages.graphql'
import type { AccountTransaction, User } from '../../../../contract/records'
import { transactionsPerPage } from '../../../../contract/transactionsPerPage'
import type { TransactionPageQuery } from '../../../core/graphql/fetchTransactions'
import { cursorAfter, firstCursor } from '../../../core/graphql/makeCache'
import { writeRecord } from '../../../core/graphql/writeRecord'

const listQueries: readonly TransactionPageQuery[] = [
  pages.TransactionsComplete,
  pages.TransactionsPending,
  pages.TransactionsInitiated,
]

/** A list that the host sends page by page. `date` is the date that its cursors use. */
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

/**
 * Searches all of the user's lists for a transaction that the cache doesn't have, and writes it to the cache. The
 * transaction isn't added to a list there, because the ones around it would be missing. Returns whether the transaction
 * exists.
 */
export const findTransaction = async (
  client: ApolloClient,
  user: User,
  transID: number,
  signal: AbortSignal,
) => {
  let found: AccountTransaction | undefined
  /** The transaction was created between these two times. Ids grow with time, in all lists. */
  let [earliest, latest] = [Date.parse(user.created) || 0, firstCursor]
  const isWanted = () => !found && !signal.aborted
  const isOlder = (transaction: AccountTransaction) => transaction.transID < transID

  /** Loads a page. Also returns the cursor for the next page, which is 0 after the last one. */
  const load = async ({ date, loadPage }: PagedList, cursor: number) => {
    const page = await loadPage(cursor)
    for (const transaction of page) {
      const { createDate } = transaction
      if (transaction.transID === transID) found = transaction
      else if (isOlder(transaction)) earliest = Math.max(earliest, createDate)
      else latest = Math.min(latest, createDate)
    }
    const dates = page.map((transaction) => transaction[date])
    return { page, next: page.length < transactionsPerPage ? 0 : cursorAfter(cursor, dates) }
  }

  const walk = async (list: PagedList, from: number) => {
    let cursor = from
    while (isWanted() && cursor > earliest) cursor = (await load(list, cursor)).next
  }

  /** Halves the period again and again, until a page has transactions from before and after the wanted one. */
  const comeNear = async (list: PagedList, from: number) => {
    let [low, high] = [earliest, from]
    while (isWanted() && high - low > 1) {
      const middle = Math.floor((low + high) / 2)
      const [newest] = (await load(list, middle)).page
      const isTooOld = !newest || isOlder(newest)
      if (isTooOld) low = middle
      else high = middle
      // There may be a long time between two transactions, so this also loads the page right before `high`.
      const { next, page } = isTooOld && isWanted() ? await load(list, high) : { next: high, page: [] }
      if (next === 0 || page.some(isOlder)) return
      high = next
    }
  }

  const lists = await Promise.all(
    listsOf(client, user).map(async (list) => ({ list, next: (await load(list, firstCursor)).next })),
  )
  const byBeginning = lists.filter(({ list, next }) => list.date === 'sortDate' && next > earliest)
  const [fullest] = byBeginning.toSorted((a, b) => b.next - a.next)
  if (fullest) await comeNear(fullest.list, fullest.next)
  await Promise.all(byBeginning.map(({ list, next }) => walk(list, Math.min(next, latest + 1))))
  // Archived transactions are sorted by their last change, which may be much later than their creation.
  for (const { list, next } of lists) if (list.date === 'updateDate') await walk(list, next)

  if (found && !signal.aborted) writeRecord(client.cache, { ...found })
  return found !== undefined
}
