/*
 * Offers the contact page from the app bar, but only where the app has that page, so the link
 * can't miss. The icon has no text, hence the translated label.
 */
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { IconButtonLink } from '../../ui/controls/IconButtonLink'
import { ContactIcon } from '../../ui/controls/icons'
import { useHasPage } from '../../ui/pages/HasPageContext'

const contactRoute = '/help/contact-us'

export function SignInAppBarContactButton() {
  const formatMessage = useFormatMessage()
  const hasPage = useHasPage()
  return hasPage(contactRoute) ? (
    <IconButtonLink
      aria-label={formatMessage('global.Contact Us')}
      color="inherit"
      edge="end"
      to={contactRoute}
    >
      <ContactIcon />
    </IconButtonLink>
  ) : null
}
