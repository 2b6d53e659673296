import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'

/** For users who don't know the password that a form asks for. */
export function ForgottenPassword({ linkId }: { readonly linkId?: string }) {
  const resetPassword = (
    <LinkText id={linkId} to="/user/forgot-password">
      <FormattedMessage id="global.Reset_password" />
    </LinkText>
  )
  return (
    <div>
      <FormattedMessage id="global.Forgot_your_password__Reset_password" values={{ resetPassword }} />
    </div>
  )
}
