import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { AccountPaging } from '../../../contract/documents/fragments.graphql'
import pages from '../../../contract/documents/transactionPages.graphql'
import type { TransactionsCompleteVariables } from '../../../contract/generated/documents'
import type { UserAccount } from '../../../contract/records'
import { transactionsPerPage } from '../../../contract/transactionsPerPage'
import type { TransactionFetcher } from '../services/AppEvent'
import type { Cursor } from './makeCache'
import { writeRecord } from './writeRecord'

/** Each asks for a page of one list; the answer stands under the query's own name. */
export type TransactionPageQuery = TypedDocumentNode<
  Readonly<Record<string, Pick<UserAccount, 'transactions'> | null>>,
  TransactionsCompleteVariables
>

/** The lists of one state share two cursors: money in and money out. */
export const cursorsOf = (fetcher: TransactionFetcher): readonly Cursor[] => {
  const [, state, direction] =
    /^fetchTransactions(Complete|Initiated|Pending)(MoneyIn|MoneyOut|)$/.exec(fetcher) ?? []
  const directions = direction ? [direction] : ['MoneyIn', 'MoneyOut']
  return directions.map((name) => `lastUpdateDate${state}${name}` as Cursor)
}

/** Loads the next older page of one list of an account. A page that is not full is the last. */
export const fetchTransactions = async (
  client: ApolloClient,
  fetcher: TransactionFetcher,
  account: UserAccount,
) => {
  const { accountID, userID } = account
  const cursors = cursorsOf(fetcher)
  const query: TransactionPageQuery = pages[fetcher.slice('fetch'.length) as keyof typeof pages]
  const cursor = Math.max(...cursors.map((cursor) => account[cursor]))
  const { data, error } = await client.query({
    query,
    variables: { accountID, cursor, userID },
    fetchPolicy: 'no-cache',
  })
  const transactions = Object.values(data ?? {})[0]?.transactions
  if (!transactions) throw error ?? new Error(`'${fetcher}' has no answer.`)

  const current = client.cache.readFragment({ id: `UserAccount:${accountID}`, ...AccountPaging })
  // Signed out meanwhile.
  if (!current) return
  const lastDate = transactions.length === transactionsPerPage ? (transactions.at(-1)?.sortDate ?? 0) : 0
  // Another list may have come further meanwhile. One that begins anew still lacks what lies above this page.
  const moved = cursors
    .filter((name) => current[name] <= cursor)
    .map((name) => [name, Math.min(current[name], lastDate)])
  writeRecord(client.cache, {
    __typename: 'UserAccount',
    id: accountID,
    transactions,
    ...Object.fromEntries(moved),
  })
}
