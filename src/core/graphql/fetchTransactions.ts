import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { AccountPaging } from '../../../contract/documents/fragments.graphql'
import pages from '../../../contract/documents/transactionPages.graphql'
import type { TransactionsCompleteVariables } from '../../../contract/generated/documents'
import type { UserAccount } from '../../../contract/records'
import { transactionsPerPage } from '../../../contract/transactionsPerPage'
import { transactionsOf } from './cacheUpdates'
import type { Cursor } from './makeCache'
import { writeRecord } from './writeRecord'

/** The lists that are loaded page by page, such as `TransactionsPendingMoneyIn`. */
export type TransactionList = keyof typeof pages

/** A query for one page of a list. The answer's field is named after the query. */
export type TransactionPageQuery = TypedDocumentNode<
  Readonly<Record<string, Pick<UserAccount, 'transactions'> | null>>,
  TransactionsCompleteVariables
>

/** The lists of one state share two cursors: one for money in and one for money out. */
export const cursorsOf = (list: TransactionList): readonly Cursor[] => {
  const [, state, direction] =
    /^Transactions(Complete|Initiated|Pending)(MoneyIn|MoneyOut|)$/.exec(list) ?? []
  const directions = direction ? [direction] : ['MoneyIn', 'MoneyOut']
  return directions.map((name) => `lastUpdateDate${state}${name}` as Cursor)
}

/** Loads the next older page of one of an account's lists. A page that is not full is the last one. */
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
  // The user has signed out in the meantime.
  if (!current) return
  const lastDate = transactions.length === transactionsPerPage ? (transactions.at(-1)?.sortDate ?? 0) : 0
  // Another list may have moved a cursor in the meantime. If it is older now, it stays. If it was reset to the newest
  // transaction, it stays too: the transactions above this page are still missing.
  const moved = cursors
    .filter((name) => current[name] <= cursor)
    .map((name) => [name, Math.min(current[name], lastDate)])
  writeRecord(client.cache, {
    __typename: 'UserAccount',
    id: accountID,
    transactions: transactionsOf(client.cache, { transactions }),
    ...Object.fromEntries(moved),
  })
}
