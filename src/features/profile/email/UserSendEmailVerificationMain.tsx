import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { MailIcon } from '../../../ui/controls/icons'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { AlreadyVerified } from './AlreadyVerified'
import { MailLinkForm } from './MailLinkForm'

function UserSendEmailVerificationMain() {
  const { id, localesPreferred, profiles } = useContext(UserContext)
  const { value: email, verified } = profiles.local.email
  // The link may have been opened in another window.
  if (verified) return <AlreadyVerified />
  return (
    <MailLinkForm
      icon={<MailIcon />}
      buttonId="global.Send"
      email={email}
      isOwn
      localesPreferred={localesPreferred}
      userID={id}
    >
      <FormattedMessage
        id="global.Send_a_verification_email_to_Email"
        values={{ email: <strong>{email}</strong> }}
      />
    </MailLinkForm>
  )
}

export default withPageDefaults()(UserSendEmailVerificationMain)
