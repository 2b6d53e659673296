import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { useState } from 'react'
import { UserAvatar } from '../../../ui/controls/UserAvatar'
import { besidePicture } from '../../../ui/layout/besidePicture'
import { ListItemTappableLink } from '../../../ui/layout/ListItemTappableLink'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { ChatDateLabel } from './ChatDateLabel'
import type { ChatChannel, ChatMessage } from './ChatService'
import { MessageText } from './MessageText'
import { UnreadBadge } from './UnreadBadge'
import { type ChatMoney, type ChatPerson, chatNameOf } from './useChatLookup'

interface Props {
  readonly channel: ChatChannel
  /** The other person. Undefined until their details are loaded. */
  readonly person: ChatPerson | undefined
  readonly money: ChatMoney | undefined
  readonly unread: number
}

/** Shows the other person, the last message and its date. Opens the conversation. */
export function ChatListRow({ channel, money, person, unread }: Props) {
  const { lastMessage, uniqueName } = channel
  const name = chatNameOf(person)
  const route = '/chat/channel/:channelUniqueName/:counterParty?'
  return (
    <ListItemTappableLink
      to={expressRouteReverse(route, { channelUniqueName: uniqueName, counterParty: name })}
      sx={{ flexWrap: 'wrap', alignItems: 'flex-start', gap: 2, px: 2.5, py: 1.5 }}
    >
      <UnreadBadge count={unread} overlap="circular">
        <div aria-hidden>
          {name ? (
            <UserAvatar firstName={name} photo={person?.profiles.local.photos.jpeg} />
          ) : (
            <Skeleton variant="circular" width={44} height={44} />
          )}
        </div>
      </UnreadBadge>
      <Box sx={besidePicture}>
        <Box sx={{ display: 'flex', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 1.5 }}>
          <Box sx={{ ...besidePicture, typography: 'subtitle1' }}>{name || <Skeleton width="10ch" />}</Box>
          {lastMessage && (
            <Box component="small" sx={{ color: 'text.secondary', typography: 'body2' }}>
              <ChatDateLabel date={new Date(lastMessage.dateCreated)} />
            </Box>
          )}
        </Box>
        {lastMessage && <Preview message={lastMessage} money={money} isUnread={unread > 0} />}
      </Box>
    </ListItemTappableLink>
  )
}

interface PreviewProps {
  readonly message: ChatMessage
  readonly money: ChatMoney | undefined
  readonly isUnread: boolean
}

/** Shows at most two lines. A new message fades in. */
function Preview({ isUnread, message, money }: PreviewProps) {
  const [first] = useState(message.index)
  return (
    <Box
      key={message.index}
      dir="auto"
      sx={{
        display: '-webkit-box',
        WebkitBoxOrient: 'vertical',
        WebkitLineClamp: '2',
        overflow: 'hidden',
        overflowWrap: 'anywhere',
        color: isUnread ? 'text.primary' : 'text.secondary',
        typography: 'body2',
        fontWeight: isUnread ? 600 : undefined,
        '@keyframes arrive': { from: { opacity: 0 } },
        animation: message.index === first ? undefined : 'arrive 200ms',
      }}
    >
      <MessageText message={message} money={money} />
    </Box>
  )
}
