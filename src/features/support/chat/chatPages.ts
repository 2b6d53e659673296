import { PageBackButton } from '../../../ui/controls/PageBackButton'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { ChatListExit, NewChatButton } from './ChatListButtons'
import { PageChatChannel } from './PageChatChannel'

export const chatPages: readonly PageDefinition[] = [
  {
    route: '/chat/channels',
    title: 'Messages',
    importMain: () => import('./ChatListMain'),
    AppBarIconElementLeft: ChatListExit,
    AppBarIconElementRight: NewChatButton,
  },
  {
    route: '/chat/create-channel',
    title: 'global.New Message',
    importMain: () => import('./NewChatMain'),
    AppBarIconElementLeft: PageBackButton,
  },
  PageChatChannel,
]
