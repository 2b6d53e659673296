import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CheckCircleIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PhoneCodeForm } from '../phoneCode/PhoneCodeForm'
import { resetPasswordRoute } from './resetPasswordPages'
import { useResetCode } from './useResetCode'

function PageUserResetPasswordPhoneMain() {
  const { phoneNum: phone = '', userId = '' } = useRouteParams()
  const { form, resend, token } = useResetCode({ phone, userId })
  if (token === null) {
    return <PhoneCodeForm form={form} phone={`+${phone.replace(/\D/g, '')}`} resend={resend} />
  }
  return (
    <MessagePanel
      isResult
      icon={<CheckCircleIcon />}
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

export default withPageDefaults({ userAuthentication: [false, true, 'NEEDS_PASSWORD_UPDATE'] })(
  PageUserResetPasswordPhoneMain,
)
