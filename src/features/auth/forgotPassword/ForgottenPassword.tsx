import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'

/** The way on for whoever doesn't know the password that is asked for. */
export function ForgottenPassword() {
  const resetPassword = (
    <LinkText to="/user/forgot-password">
      <FormattedMessage id="global.Reset_password" />
    </LinkText>
  )
  return (
    <div>
      <FormattedMessage id="global.Forgot_your_password__Reset_password" values={{ resetPassword }} />
    </div>
  )
}
