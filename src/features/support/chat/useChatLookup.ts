import { useQuery } from '@apollo/client/react'
import chatLookup from '../../../../contract/documents/ChatLookup.graphql'
import type { ChatLookup } from '../../../../contract/generated/documents'
import type { ChatMessage } from './ChatService'
import { chatPatience } from './chatPatience'

type Found = NonNullable<ChatLookup['fetch']>['result']
export type ChatPerson = Found['users'][number]
export type ChatMoney = Found['transactions'][number]

/** The screens have no Retry button for this query, so it is repeated until the host answers. */
const context = { attempts: Number.POSITIVE_INFINITY, patience: chatPatience }

const sorted = <Id extends number | string>(ids: readonly Id[]) => [...new Set(ids)].sort()

/** Loads the details of ids in a conversation: people by their `publicID`, and the user's own side of transactions. */
export const useChatLookup = (publicIDs: readonly string[], transactionIDs: readonly number[]) => {
  const variables = { transactionIds: sorted(transactionIDs), userPublicIds: sorted(publicIDs) }
  const answer = useQuery(chatLookup, { variables, fetchPolicy: 'cache-and-network', context })
  // While a new person is loaded, the others stay visible.
  const { transactions = [], users = [] } = (answer.data ?? answer.previousData)?.fetch?.result ?? {}
  return {
    transactions: new Map(transactions.map((transaction) => [transaction.id, transaction])),
    users: new Map(users.map((user) => [user.publicID, user])),
  }
}

/** First name and surname. Empty until the person is loaded. */
export const chatNameOf = (person: ChatPerson | undefined) =>
  [person?.name[0], person?.name[2]].filter(Boolean).join(' ')

/** The user's own side of the transaction that a message is about. */
export const moneyIn = ({ transactionIDs }: ChatMessage, transactions: ReadonlyMap<number, ChatMoney>) =>
  transactionIDs.map((id) => transactions.get(id)).find((found) => found !== undefined)
