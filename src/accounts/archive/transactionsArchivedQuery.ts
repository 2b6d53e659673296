/*
 * Ties the GraphQL document for archived transactions to its types: `userID` is required, `cursor`
 * optional, and the result may be null.
 */
import type { TypedDocumentNode } from '@apollo/client'
import transactionsArchivedDocument from '../../../contract/documents/TransactionsArchived.graphql'
import type { User } from '../../../contract/records'

export const transactionsArchivedQuery: TypedDocumentNode<
  { transactionsArchived: Pick<User, 'archivedTransactions'> | null },
  { cursor?: number; userID: number }
> = transactionsArchivedDocument
