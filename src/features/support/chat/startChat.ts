/*
 * Connects the chat's service, storage and sound to one `ChatStore` and starts it. A `region`
 * selects Twilio, whose module is loaded only then, and an empty one selects `hostChat`, which is
 * given no token. The user's unsent messages are read before the store is created, and the caller
 * gets the store together with the function that stops it.
 */
import type { ApolloClient } from '@apollo/client'
import accessToken from '../../../../contract/documents/ClientFetchTwilioAccessToken.graphql'
import { getDeviceId } from '../../../core/device/getDeviceId'
import type { AppEvents } from '../../../core/services/AppEvent'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { remoteLog } from '../../../core/services/remoteLog'
import { ChatStore } from './ChatStore'
import { chatPatience } from './chatPatience'
import { hostChat } from './hostChat'
import { soundNewMessages } from './soundNewMessages'
import { openUnsentStorage } from './unsentStorage'

interface Options {
  readonly client: ApolloClient
  readonly events: AppEvents
  /** Whether the current page plays a sound for a new message. */
  readonly hasSound: () => boolean
  readonly publicID: string
  /** Twilio's region. Empty if the API host itself stores the conversations. */
  readonly region: string
  readonly userID: number
}

export const startChat = async ({ client, events, hasSound, publicID, region, userID }: Options) => {
  const fetchToken = async () => {
    const deviceId = await getDeviceId()
    remoteLog.queue('info', { type: 'chatProvider.fetchAccessToken', deviceId, userID })
    const { data } = await client.query({
      query: accessToken,
      variables: { deviceId, ignoreCache: true },
      fetchPolicy: 'no-cache',
      // The request of a user who has just signed out may still be running.
      context: { queryDeduplication: false, patience: chatPatience },
    })
    const answer = data?.ClientFetchTwilioAccessToken?.fetchTwilioAccessToken?.result
    // Null makes `keepToken` ask again at its next check. `expires` must be in milliseconds,
    // because it is compared with `Date.now()`.
    return answer ? { text: answer.accessTokenId, expires: Date.parse(answer.expirationDate) } : null
  }
  const service = region
    ? (await importWithRetry(() => import('./twilioChat'))).twilioChat({ fetchToken, region })
    : hostChat({ client, events, userID })
  const store = new ChatStore(service, publicID, await openUnsentStorage(userID))
  // Subscribed before the start, since the first change it sees only sets what counts as already
  // known and plays nothing.
  soundNewMessages(store, publicID, hasSound)
  return { store, stop: store.start() }
}
