import { useContext } from 'react'
import { ConfigContext, EventsContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageDialog } from '../../ui/controls/MessageDialog'

/** Covers every page while the account is under review. The user can only sign out. */
export default function AccountReviewDialog() {
  const events = useContext(EventsContext)
  const { reviewEmail } = useContext(ConfigContext)
  const link = <LinkText href={`mailto:${reviewEmail}`}>{reviewEmail}</LinkText>
  const signOut = () => events.next({ name: 'user.sign-out.request', reason: 'asked' })
  return (
    <MessageDialog
      open
      onBack={signOut}
      titleId="OFAC_Dialog_Title_Obfuscated"
      text={
        <FormattedMessage
          id="global.Tolvana will be reviewing your account and will contact you with any questions we may have. You may also contact us at {link} for more information."
          values={{ link }}
        />
      }
      actions={
        <Button autoFocus variant="contained" onClick={signOut}>
          <FormattedMessage id="global.OK" />
        </Button>
      }
    />
  )
}
