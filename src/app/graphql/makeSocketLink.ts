import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { createClient } from 'graphql-ws'
import type { AppEvents } from '../services/AppEvent'

const normalClosure = 1000

/**
 * Carries the live events. The socket opens with the first subscription, comes back by itself when it is lost, and
 * closes with the last one.
 */
export const makeSocketLink = (baseUrl: string, events: AppEvents) => {
  const socket = createClient({
    url: `${baseUrl}/graphql/subscriptions`.replace('http', 'ws'),
    retryAttempts: Number.POSITIVE_INFINITY,
    shouldRetry: () => true,
  })
  let wasLost = false
  socket.on('closed', (event) => {
    const { code, reason } = event as CloseEvent
    // The client closes it so when the last subscription ends.
    wasLost = code !== normalClosure
    if (!wasLost) return
    events.next({ name: 'socket.disconnected' })
    events.next({ name: 'socket.connection.error', data: reason })
  })
  socket.on('connected', () => {
    events.next({ name: 'socket.connected' })
    if (wasLost) events.next({ name: 'socket.reconnect' })
    wasLost = false
  })
  return new GraphQLWsLink(socket)
}
