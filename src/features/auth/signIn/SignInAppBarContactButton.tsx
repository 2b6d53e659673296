import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../../ui/controls/IconButtonLink'
import { ContactIcon } from '../../../ui/controls/icons'

export function SignInAppBarContactButton() {
  const formatMessage = useFormatMessage()
  return (
    <IconButtonLink
      aria-label={formatMessage('global.Contact Us')}
      color="inherit"
      edge="end"
      to="/help/contact-us"
    >
      <ContactIcon />
    </IconButtonLink>
  )
}
