import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { ChatIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { LongList } from '../../../ui/layout/LongList'
import { PageSheet } from '../../../ui/layout/Sheet'
import { ChatListRow } from './ChatListRow'
import { ChatLoading } from './ChatLoading'
import { useChat } from './ChatProvider'
import type { ChatChannel } from './ChatService'
import { unreadIn } from './ChatStore'
import { moneyIn, useChatLookup } from './useChatLookup'
import { withChat } from './withChat'

const keyOf = ({ uniqueName }: ChatChannel) => uniqueName

function ChatList({ channels }: { readonly channels: readonly ChatChannel[] }) {
  const { publicID: ownID } = useContext(UserContext)
  const otherIn = ({ members }: ChatChannel) =>
    members.find(({ publicID }) => publicID !== ownID)?.publicID ?? ''
  const shown = channels.filter(otherIn)
  const { transactions, users } = useChatLookup(
    shown.map(otherIn),
    shown.flatMap(({ lastMessage }) => lastMessage?.transactionIDs ?? []),
  )
  return (
    <PageSheet>
      {shown.length === 0 && (
        <MessagePanel
          icon={<ChatIcon />}
          actions={
            <ButtonLink to="/chat/create-channel" variant="contained">
              <FormattedMessage id="Send_Message" />
            </ButtonLink>
          }
        >
          <FormattedMessage id="You_Dont_Have_Any_Messages" />
        </MessagePanel>
      )}
      <LongList items={shown} keyOf={keyOf}>
        {(channel) => (
          <ChatListRow
            channel={channel}
            money={channel.lastMessage ? moneyIn(channel.lastMessage, transactions) : undefined}
            person={users.get(otherIn(channel))}
            unread={unreadIn(channel, ownID)}
          />
        )}
      </LongList>
    </PageSheet>
  )
}

function ChatListMain() {
  const chat = useChat()
  return chat ? <ChatList channels={chat.channels} /> : <ChatLoading />
}

export default withChat(ChatListMain)
