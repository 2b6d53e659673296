import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { createClient } from 'graphql-ws'
import { retry, throwError, timer } from 'rxjs'
import type { AppEvents } from '../services/AppEvent'
import { currentSession } from '../services/currentSession'

const normalClosure = 1000

/** Waits up to one second at first, and later up to eight. Ends at once when the device is online again. */
const waitToRetry = (retries: number) =>
  new Promise<void>((resolve) => {
    const proceed = () => {
      clearTimeout(pause)
      removeEventListener('online', proceed)
      resolve()
    }
    const pause = setTimeout(proceed, Math.min(2 ** retries, 8) * 1000 * (0.5 + Math.random() / 2))
    addEventListener('online', proceed)
  })

/**
 * The link for live events. The socket opens with the first subscription, reconnects by itself, and closes with the
 * last subscription.
 */
export const makeSocketLink = (baseUrl: string, events: AppEvents) => {
  const socket = createClient({
    url: `${baseUrl}/graphql/subscriptions`.replace('http', 'ws'),
    retryAttempts: Number.POSITIVE_INFINITY,
    shouldRetry: () => true,
    retryWait: waitToRetry,
    keepAlive: 10_000,
  })

  // If the network is lost without notice, the socket stays open. Only the missing pong shows the loss.
  let patience: ReturnType<typeof setTimeout> | undefined
  socket.on('ping', (isReceived) => {
    if (!isReceived) patience = setTimeout(socket.terminate, 5000)
  })
  socket.on('pong', (isReceived) => {
    if (isReceived) clearTimeout(patience)
  })

  let wasLost = false
  socket.on('closed', (event) => {
    clearTimeout(patience)
    const { code, reason } = event as CloseEvent
    // The client closes the socket like this when the last subscription ends. After a sign-out the host may close it
    // first.
    if (code === normalClosure || currentSession.userID === 0) return
    // Each failed attempt to reconnect also closes a socket.
    if (!wasLost) events.next({ name: 'socket.disconnected' })
    wasLost = true
    // The event only makes the client check its session: the socket also closes like this when another user signs in on
    // this page.
    if (reason === 'Not Authenticated') events.next({ name: 'user.session.refused' })
  })
  socket.on('connected', () => {
    events.next({ name: 'socket.connected' })
    wasLost = false
  })

  // graphql-ws gives up when the host has ended the session. But the same user may have started a new session in
  // another tab, so subscribe again. If there is no new session, the sign-out ends the subscriptions. All of them wait
  // equally long, so that they share the next socket.
  const delay = (error: unknown, count: number) =>
    CombinedGraphQLErrors.is(error) ? throwError(() => error) : timer(Math.min(count, 8) * 1000)
  const link = new GraphQLWsLink(socket)
  return new ApolloLink((operation) => link.request(operation).pipe(retry({ delay })))
}
