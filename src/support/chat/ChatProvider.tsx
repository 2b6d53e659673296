import { useApolloClient } from '@apollo/client/react'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { EventsContext, MetadataContext, UserContext } from '../../app/contexts/contexts'
import { useStore } from '../../app/contexts/useStore'
import { loadPatiently } from '../../app/services/loadPatiently'
import type { ChatStore } from './ChatStore'

const ChatContext = createContext<ChatStore | null>(null)

const nothingYet = { get: () => null, subscribe: () => () => undefined }

/** The user's conversations; null until they are there, and in editions without chat. */
export const useChat = () => {
  const store = useContext(ChatContext)
  const state = useStore<ReturnType<ChatStore['get']>>(store ?? nothingYet)
  if (!store || !state) return null
  const { loadOlder, markRead, post } = store
  return { ...state, loadOlder, markRead, post }
}

/** Follows the conversations of whoever is signed in, on all pages: the navigation tells what is unread. */
export function ChatProvider({ children }: { readonly children: ReactNode }) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { canHaveChat } = useContext(MetadataContext)
  const { id: userID, publicID } = useContext(UserContext)
  const [store, setStore] = useState<ChatStore | null>(null)

  useEffect(() => {
    if (!canHaveChat || userID === 0) return
    let stop: (() => void) | undefined
    let isOver = false
    void loadPatiently(() => import('./startChat')).then(({ startChat }) => {
      if (isOver) return
      const started = startChat({ client, events, publicID, userID })
      stop = started.stop
      setStore(started.store)
    })
    return () => {
      isOver = true
      stop?.()
      setStore(null)
    }
  }, [canHaveChat, client, events, publicID, userID])
  return <ChatContext value={store}>{children}</ChatContext>
}
