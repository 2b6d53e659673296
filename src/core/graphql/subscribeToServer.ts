import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client'
import subscriptions from '../../../contract/documents/subscriptions.graphql'
import type { AppEvents, MoneyAnswer } from '../services/AppEvent'
import { applyServerEvent, cachedTransaction, updaterNameOf } from './serverEvents'

interface Options {
  readonly client: ApolloClient
  readonly events: AppEvents
  readonly userID: number
}

/** Keeps a signed-in user's records current, until the returned function is called. */
export const subscribeToServer = ({ client, events, userID }: Options) => {
  const started = Object.entries(subscriptions).map(([name, query]) => {
    // The cache must not hold a payload before it is known what is new in it.
    const options = { query, variables: { userID }, fetchPolicy: 'no-cache' } as const
    return client.subscribe<Record<string, unknown>>(options).subscribe({
      next: ({ data, error }) => {
        // The host refuses live events once another tab has signed in as someone else. Asked again, it says whose
        // session this is.
        if (CombinedGraphQLErrors.is(error)) events.next({ name: 'cache.fetch.user' })
        const payload = data?.[name]
        if (!payload) return
        const news = name.startsWith('Transaction') ? newsIn(client, payload) : []
        applyServerEvent(client.cache, updaterNameOf(name), payload, userID)
        for (const transaction of news) {
          events.next({ name: 'user.wallet.transactions.receive', data: transaction })
        }
      },
    })
  })
  return () => {
    for (const subscription of started) subscription.unsubscribe()
  }
}

/** Transactions that the client did not know, or not in this state. */
const newsIn = ({ cache }: ApolloClient, { transactions }: MoneyAnswer) =>
  (transactions ?? []).filter(
    ({ id, transStateID }) => cachedTransaction(cache, id)?.transStateID !== transStateID,
  )
