import { ApolloLink, CombinedGraphQLErrors } from '@apollo/client'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { createClient } from 'graphql-ws'
import { retry, throwError, timer } from 'rxjs'
import type { AppEvents } from '../services/AppEvent'
import { currentSession } from '../services/currentSession'

const normalClosure = 1000

/** Half a second at first, eight seconds at most; a device that has a network again does not wait. */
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
 * Carries the live events. The socket opens with the first subscription, comes back by itself when it is lost, and
 * closes with the last one.
 */
export const makeSocketLink = (baseUrl: string, events: AppEvents) => {
  const socket = createClient({
    url: `${baseUrl}/graphql/subscriptions`.replace('http', 'ws'),
    retryAttempts: Number.POSITIVE_INFINITY,
    shouldRetry: () => true,
    retryWait: waitToRetry,
    keepAlive: 10_000,
  })

  // A network that goes without a word leaves the socket open: only the missing answer tells.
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
    // The client closes it so when the last subscription ends. The host may be faster to end that of a former user.
    if (code === normalClosure || currentSession.userID === 0) return
    // Each failed attempt to come back closes a socket as well.
    if (!wasLost) events.next({ name: 'socket.disconnected' })
    wasLost = true
    // It also ends while somebody else signs in on this very page.
    if (reason === 'Not Authenticated') events.next({ name: 'user.session.refused' })
  })
  socket.on('connected', () => {
    events.next({ name: 'socket.connected' })
    wasLost = false
  })

  // The socket gives up once the host has ended its session, though the same user may have begun a new one in another
  // tab. If not, the sign-out ends the subscriptions. They all wait equally long, and so share the next socket.
  const delay = (error: unknown, count: number) =>
    CombinedGraphQLErrors.is(error) ? throwError(() => error) : timer(Math.min(count, 8) * 1000)
  const link = new GraphQLWsLink(socket)
  return new ApolloLink((operation) => link.request(operation).pipe(retry({ delay })))
}
