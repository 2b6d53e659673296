import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { ResendLinkForm } from './ResendLinkForm'

const EmailTokenInvalidMain = () => (
  <ResendLinkForm>
    <FormattedMessage id="global.Your_email_verification_code_is_invalid" />
  </ResendLinkForm>
)

export default withPageDefaults({ userAuthentication: null })(EmailTokenInvalidMain)
