import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'

function UserVerifyEmailSuccessMain() {
  const { email } = useRouteParams()
  return (
    <DonePanel>
      <FormattedMessage
        id="global.Verified_the_Email_Address_Email"
        values={{ email: <strong>{email}</strong> }}
      />
    </DonePanel>
  )
}

export default withPageDefaults({ userAuthentication: null })(UserVerifyEmailSuccessMain)
