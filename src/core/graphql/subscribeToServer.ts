import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client'
import subscriptions from '../../../contract/documents/subscriptions.graphql'
import type { AppEvents, MoneyAnswer } from '../services/AppEvent'
import { applyUpdate, cachedTransaction, updaterNameOf } from './cacheUpdates'

interface Options {
  readonly client: ApolloClient
  readonly events: AppEvents
  readonly userID: number
}

/** Keeps a signed-in user's records up to date, until the returned function is called. */
export const subscribeToServer = ({ client, events, userID }: Options) => {
  const started = Object.entries(subscriptions).map(([name, query]) => {
    // Apollo must not write the payload to the cache: `newsIn` compares the two first.
    const options = { query, variables: { userID }, fetchPolicy: 'no-cache' } as const
    return client.subscribe<Record<string, unknown>>(options).subscribe({
      next: ({ data, error }) => {
        // The host refuses live events when another tab has signed in as a different user. Loading the user shows whose
        // session this is.
        if (CombinedGraphQLErrors.is(error)) events.next({ name: 'cache.fetch.user' })
        const payload = data?.[name]
        if (!payload) return
        const news = name.startsWith('Transaction') ? newsIn(client, payload) : []
        applyUpdate(client.cache, updaterNameOf(name), payload, userID)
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

/** Transactions that the cache doesn't have, or has in another state. */
const newsIn = ({ cache }: ApolloClient, { transactions }: MoneyAnswer) =>
  (transactions ?? []).filter(
    ({ id, transStateID }) => cachedTransaction(cache, id)?.transStateID !== transStateID,
  )
