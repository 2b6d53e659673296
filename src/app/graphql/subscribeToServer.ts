import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client'
import subscriptions from '../../../contract/documents/subscriptions.graphql'
import { TRANS_STATE } from '../../../contract/enumerations'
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
        const received = name === 'TransactionBalancesUpdated' ? newlyReceived(client, payload) : []
        applyServerEvent(client.cache, updaterNameOf(name), payload, userID)
        for (const transaction of received) {
          events.next({ name: 'user.wallet.transactions.receive', data: transaction })
        }
      },
    })
  })
  return () => {
    for (const subscription of started) subscription.unsubscribe()
  }
}

/** Money that has come in and that the client did not know of. */
const newlyReceived = ({ cache }: ApolloClient, { transactions }: MoneyAnswer) =>
  (transactions ?? []).filter(
    ({ amount, id, transStateID }) =>
      amount > 0 && transStateID === TRANS_STATE.COMPLETE && !cachedTransaction(cache, id),
  )
