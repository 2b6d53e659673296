import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import type { UserAccount } from '../../../contract/records'
import type { TransactionFetcher } from '../services/AppEvent'
import type { UserBase } from './documents'
import type { pagingCursors } from './makeCache'
import { writeRecord } from './writeRecord'

type Cursor = (typeof pagingCursors)[number]

type Page = Readonly<Record<string, Pick<UserAccount, 'transactions'> | null>>

const documents = import.meta.glob<TypedDocumentNode<Page, UserBase & { cursor: number }>>(
  '../../../contract/documents/transactionPages/*.graphql',
  {
    eager: true,
    import: 'default',
  },
)

const pageSize = 10

/** The lists of one state share two cursors: money in and money out. */
const cursorsOf = (fetcher: TransactionFetcher): readonly Cursor[] => {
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
  const name = fetcher.replace('fetchT', 't')
  const query = documents[`../../../contract/documents/transactionPages/T${name.slice(1)}.graphql`]
  if (!query) throw new Error(`No document for '${fetcher}'.`)

  const cursor = Math.max(...cursors.map((cursor) => account[cursor]))
  const { data, error } = await client.query({
    query,
    variables: { accountID, cursor, userID },
    fetchPolicy: 'no-cache',
  })
  const transactions = data?.[name]?.transactions
  if (!transactions) throw error ?? new Error(`'${name}' has no answer.`)

  const lastDate = transactions.length === pageSize ? (transactions.at(-1)?.sortDate ?? 0) : 0
  const moved = cursors.map((cursor) => [cursor, Math.min(account[cursor], lastDate)])
  writeRecord(client.cache, {
    __typename: 'UserAccount',
    id: accountID,
    transactions,
    ...Object.fromEntries(moved),
  })
}
