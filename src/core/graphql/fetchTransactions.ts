import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { AccountPaging } from '../../../contract/documents/fragments.graphql'
import pages from '../../../contract/documents/transactionPages.graphql'
import type { TransactionsCompleteVariables } from '../../../contract/generated/documents'
import type { UserAccount } from '../../../contract/records'
import { transactionsPerPage } from '../../../contract/transactionsPerPage'
import type { Cursor } from './makeCache'
import { writeRecord } from './writeRecord'

/** The lists that come page by page, such as `TransactionsPendingMoneyIn`. */
export type TransactionList = keyof typeof pages

/** Each asks for a page of one list; the answer stands under the query's own name. */
export type TransactionPageQuery = TypedDocumentNode<
  Readonly<Record<string, Pick<UserAccount, 'transactions'> | null>>,
  TransactionsCompleteVariables
>

/** The lists of one state share two cursors: money in and money out. */
export const cursorsOf = (list: TransactionList): readonly Cursor[] => {
  const [, state, direction] =
    /^Transactions(Complete|Initiated|Pending)(MoneyIn|MoneyOut|)$/.exec(list) ?? []
  const directions = direction ? [direction] : ['MoneyIn', 'MoneyOut']
  return directions.map((name) => `lastUpdateDate${state}${name}` as Cursor)
}

/** Loads the next older page of one list of an account. A page that is not full is the last. */
export const fetchTransactions = async (
  client: ApolloClient,
  list: TransactionList,
  account: UserAccount,
) => {
  const { accountID, userID } = account
  const cursors = cursorsOf(list)
  const query: TransactionPageQuery = pages[list]
  const cursor = Math.max(...cursors.map((cursor) => account[cursor]))
  const { data, error } = await client.query({
    query,
    variables: { accountID, cursor, userID },
    fetchPolicy: 'no-cache',
  })
  const transactions = Object.values(data ?? {})[0]?.transactions
  if (!transactions) throw error ?? new Error(`'${list}' has no answer.`)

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
