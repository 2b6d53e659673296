/*
 * Finds the channel whose `uniqueName` equals the route's `channelUniqueName`, and its members
 * except the user.
 */
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { useChat } from './ChatProvider'

/** The conversation that the URL names. */
export const useConversation = () => {
  const { channelUniqueName: name = '' } = useRouteParams()
  const { publicID: ownID } = useContext(UserContext)
  const chat = useChat()
  // Undefined without a chat or a match, and then `others` is an empty list.
  const channel = chat?.channels.find(({ uniqueName }) => uniqueName === name)
  const others = channel?.members.filter(({ publicID }) => publicID !== ownID) ?? []
  return { channel, chat, name, others, ownID }
}
