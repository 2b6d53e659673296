import type { ApolloCache, ApolloClient } from '@apollo/client'
import archiveTransactionMutation from '../../../../contract/documents/ArchiveTransaction.graphql'
import type { AccountTransaction } from '../../../../contract/records'
import { outcomeOfMutation } from '../../../core/graphql/outcomeOfMutation'
import { writeRecord } from '../../../core/graphql/writeRecord'

/** Takes a transaction out of its account's list, or brings it back. Says how that ended. */
export const archiveTransaction = async (client: ApolloClient, transID: number, archived: boolean) => {
  const outcome = await outcomeOfMutation(client, {
    mutation: archiveTransactionMutation,
    variables: { archived, transID },
    // Written by itself, the record would for a moment stand in neither list.
    fetchPolicy: 'no-cache',
  })
  const transaction = outcome.kind === 'done' ? outcome.value.archivedTransaction : null
  if (transaction) moveTransaction(client.cache, transaction)
  return outcome.kind
}

/** Offers the transaction to both lists; the cache keeps it in the one where it belongs now. */
export const moveTransaction = (cache: ApolloCache, transaction: AccountTransaction) => {
  const { accountID, userID } = transaction
  cache.batch({
    update: () => {
      writeRecord(cache, { __typename: 'UserAccount', id: accountID, transactions: [transaction] })
      writeRecord(cache, { __typename: 'User', id: userID, archivedTransactions: [transaction] })
    },
  })
}
