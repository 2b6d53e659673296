import { PageBackButton } from '../../../ui/controls/PageBackButton'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { ConversationTitle } from './ConversationTitle'

export const PageChatChannel: PageDefinition = {
  route: '/chat/channel/:channelUniqueName/:counterParty?',
  example: { channelUniqueName: 'family' },
  title: 'global.Chat',
  importMain: () => import('./ConversationMain'),
  AppBarIconElementLeft: PageBackButton,
  AppBarTitle: ConversationTitle,
}
