import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CheckCircleIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'

/** For whoever opens the mailed link again once the sign-up is done. */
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
