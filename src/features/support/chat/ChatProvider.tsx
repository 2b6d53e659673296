import { useApolloClient } from '@apollo/client/react'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react'
import { ConfigContext, EventsContext, MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { useStore } from '../../../core/services/useStore'
import { useLocation } from '../../../ui/pages/router'
import type { ChatStore } from './ChatStore'

/** In ms. Twilio's package is large, so the dashboard's own files and data are loaded first. */
const packageDelay = 3000

const ChatContext = createContext<ChatStore | null>(null)

const nothingYet = { get: () => null, subscribe: () => () => undefined }

/** The user's conversations. Null until they are loaded, and in editions without chat. */
export const useChat = () => {
  const store = useContext(ChatContext)
  const state = useStore<ReturnType<ChatStore['get']>>(store ?? nothingYet)
  if (!store || !state) return null
  const { draftIn, loadOlder, markRead, post } = store
  return { ...state, draftIn, loadOlder, markRead, post }
}

/**
 * Follows the signed-in user's conversations on all pages, because the navigation shows how many messages are unread.
 */
export function ChatProvider({ children }: { readonly children: ReactNode }) {
  const client = useApolloClient()
  const events = useContext(EventsContext)
  const { canHaveChat } = useContext(MetadataContext)
  const { auth, id: userID, publicID } = useContext(UserContext)
  const { region } = useContext(ConfigContext).chat
  const [path] = useLocation()
  const [store, setStore] = useState<ChatStore | null>(null)
  const [isWanted, setWanted] = useState(!region)
  const isChat = path.startsWith('/chat/')
  if (!isWanted && isChat) setWanted(true)
  const isDashboard = path.startsWith('/dashboard')
  const hasSound = useEffectEvent(() => isChat || isDashboard)
  useEffect(() => {
    if (!isDashboard) return
    const timer = setTimeout(() => setWanted(true), packageDelay)
    return () => clearTimeout(timer)
  }, [isDashboard])

  useEffect(() => {
    if (!canHaveChat || !isWanted || userID === 0) return
    let stop: (() => void) | undefined
    let isOver = false
    void importWithRetry(() => import('./startChat')).then(async ({ startChat }) => {
      const started = await startChat({
        client,
        events,
        hasSound: () => hasSound(),
        publicID,
        region,
        userID,
      })
      if (isOver) return started.stop()
      stop = started.stop
      setStore(started.store)
    })
    return () => {
      isOver = true
      stop?.()
      setStore(null)
    }
  }, [canHaveChat, client, events, isWanted, publicID, region, userID])
  // Otherwise the title of a conversation would show whom the user talks to, although the phone is locked.
  return <ChatContext value={auth.locked ? null : store}>{children}</ChatContext>
}
