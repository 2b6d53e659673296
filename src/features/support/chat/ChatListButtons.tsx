import { useContext } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../../ui/controls/IconButtonLink'
import { BriefcaseIcon, PlusIcon } from '../../../ui/controls/icons'
import { PageBackButton } from '../../../ui/controls/PageBackButton'

/**
 * In editions with legal cases, the chat is a main page with a link to the home page. Elsewhere it has a Back button.
 */
export function ChatListExit() {
  const formatMessage = useFormatMessage()
  const { hasLegalCases } = useContext(MetadataContext)
  return hasLegalCases ? (
    <IconButtonLink aria-label={formatMessage('global.Home')} edge="start" to="/dashboard/cases">
      <BriefcaseIcon />
    </IconButtonLink>
  ) : (
    <PageBackButton />
  )
}

export function NewChatButton() {
  const formatMessage = useFormatMessage()
  return (
    <IconButtonLink aria-label={formatMessage('global.New Message')} edge="end" to="/chat/create-channel">
      <PlusIcon />
    </IconButtonLink>
  )
}
