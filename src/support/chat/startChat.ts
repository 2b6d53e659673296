import type { ApolloClient } from '@apollo/client'
import type { AppEvents } from '../../app/services/AppEvent'
import { ChatStore } from './ChatStore'
import { hostChat } from './hostChat'

interface Options {
  readonly client: ApolloClient
  readonly events: AppEvents
  readonly publicID: string
  readonly userID: number
}

export const startChat = ({ publicID, ...options }: Options) => {
  const store = new ChatStore(hostChat(options), publicID)
  return { store, stop: store.start() }
}
