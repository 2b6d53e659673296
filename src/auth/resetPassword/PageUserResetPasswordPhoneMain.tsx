import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { CheckCircleIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { expressRouteReverse } from '../../ui/pages/routes'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { ConfirmCodeForm } from './ConfirmCodeForm'
import { resetPasswordRoute } from './resetPasswordPages'
import { useResetCode } from './useResetCode'

function PageUserResetPasswordPhoneMain() {
  const { phoneNum: phone = '', userId = '' } = useRouteParams()
  const { form, resend, token } = useResetCode({ phone, userId })
  if (token === null) return <ConfirmCodeForm form={form} onResend={resend} />
  return (
    <MessagePanel
      icon={<CheckCircleIcon fontSize="large" />}
      actions={
        <ButtonLink to={expressRouteReverse(resetPasswordRoute, { token, userId })} variant="contained">
          <FormattedMessage id="global.OK" />
        </ButtonLink>
      }
    >
      <FormattedMessage id="global.User_Authorized_Reset_Password" />
    </MessagePanel>
  )
}

export default withPageDefaults({ userAuthentication: false })(PageUserResetPasswordPhoneMain)
