import { useEffect, useState } from 'react'
import { PhoneNumberInputGroup } from '../../../ui/forms/PhoneNumberInputGroup'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { resetPasswordPhoneRoute } from '../resetPassword/resetPasswordPages'
import { readOwnCallingCode } from '../signIn/presumedHandle'
import { ForgotPasswordForm, InstructionsSent } from './ForgotPasswordForm'
import { useForgotPassword } from './useForgotPassword'

/**
 * Starts with the calling code of the user's own number. With another code, the same digits are another person's
 * number.
 */
function PageUserForgotPasswordPhoneMain() {
  const [callingCode, setCallingCode] = useState<string | null>(null)
  useEffect(() => {
    void readOwnCallingCode().then(setCallingCode)
  }, [])
  return callingCode !== null && <PhoneForm callingCode={callingCode} />
}

function PhoneForm({ callingCode }: { readonly callingCode: string }) {
  const { form, sent } = useForgotPassword('phone', callingCode)
  if (sent) {
    const nextRoute = expressRouteReverse(resetPasswordPhoneRoute, {
      phoneNum: sent.to,
      userId: sent.userID,
    })
    return <InstructionsSent nextRoute={nextRoute} to={sent.to} />
  }
  return (
    <ForgotPasswordForm
      form={form}
      introId="we_send_confirmation_code_to_your_phone_to_verify_your_identity"
      other={{ to: '/user/forgot-password', textId: 'Use_Email_Instead' }}
    >
      <PhoneNumberInputGroup
        callingCode={form.field('phoneCountryCallingCode')}
        number={form.field('phoneNumber', { errorKeys: ['phone', 'phoneNumber', 'userArchived'] })}
      />
    </ForgotPasswordForm>
  )
}

export default withPageDefaults({ userAuthentication: [false, true, 'NEEDS_PASSWORD_UPDATE'] })(
  PageUserForgotPasswordPhoneMain,
)
