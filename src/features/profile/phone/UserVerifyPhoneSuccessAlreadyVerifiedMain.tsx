import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

const UserVerifyPhoneSuccessAlreadyVerifiedMain = () => (
  <DonePanel>
    <FormattedMessage id="global.Your mobile number has already been verified" />
  </DonePanel>
)

export default withPageDefaults({ userAuthentication: null })(UserVerifyPhoneSuccessAlreadyVerifiedMain)
