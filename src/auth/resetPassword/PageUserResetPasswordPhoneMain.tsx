/*
 * Shows the code form until useResetCode holds a token, then a panel whose link takes the token
 * and the user's id to the page that sets the password. Phone and user come from the address. The
 * token lives only in the hook's state, so a reload asks for a code again.
 */
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { CheckCircleIcon } from '../../ui/controls/icons'
import { MessagePanel } from '../../ui/controls/MessagePanel'
import { SubmitButton } from '../../ui/controls/SubmitButton'
import { Form } from '../../ui/forms/Form'
import { useRouteParams } from '../../ui/pages/RouteParamsContext'
import { expressRouteReverse } from '../../ui/pages/routes'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { PhoneCodeField, phoneCodeErrorKeys, ResendCodeButton } from '../phoneCode/PhoneCodeField'
import { resetPasswordRoute } from './resetPasswordPages'
import { useResetCode } from './useResetCode'

function PageUserResetPasswordPhoneMain() {
  // A parameter that is absent becomes an empty string, since the hook takes only strings. The
  // requests get the phone as the route gives it, while the field shows one plus sign and the
  // digits: "1 555-0100" appears as "+15550100".
  const { phoneNum: phone = '', userId = '' } = useRouteParams()
  const { form, resend, token } = useResetCode({ phone, userId })
  if (token === null) {
    return (
      <Form
        form={form}
        actions={
          <>
            <SubmitButton>
              <FormattedMessage id="global.Submit" />
            </SubmitButton>
            <ResendCodeButton disabled={form.isSubmitting} onClick={() => void resend()} />
          </>
        }
      >
        <PhoneCodeField
          {...form.field('code', { errorKeys: phoneCodeErrorKeys })}
          phone={`+${phone.replace(/\D/g, '')}`}
        />
      </Form>
    )
  }
  return (
    <MessagePanel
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

export default withPageDefaults({ userAuthentication: false })(PageUserResetPasswordPhoneMain)
