import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CheckCircleIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'

/** For users who open the link in the e-mail again after the sign-up. */
export const SignUpAccountExists = ({ email }: { readonly email: string }) => (
  <MessagePanel
    icon={<CheckCircleIcon />}
    actions={
      <ButtonLink replace to="/user/sign-in" variant="contained">
        <FormattedMessage id="global.Sign_In" />
      </ButtonLink>
    }
  >
    <FormattedMessage id="Email_Has_Account" values={{ email: <strong>{email}</strong> }} />
  </MessagePanel>
)
