import { TextField } from '../../../ui/forms/TextField'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { ForgotPasswordForm, InstructionsSent } from './ForgotPasswordForm'
import { useForgotPassword } from './useForgotPassword'

function PageUserForgotPasswordMain() {
  const { form, sent } = useForgotPassword('email')
  if (sent) return <InstructionsSent nextRoute="/user/sign-in" to={sent.to} />
  return (
    <ForgotPasswordForm
      form={form}
      introId="global.We_will_send_password_reset_instructions_to_the_email_associated_with_your_account"
      other={{ to: '/user/forgot-password-phone', textId: 'Use_Phone_Instead' }}
    >
      <TextField
        label="global.Email_Address"
        type="email"
        autoComplete="email"
        {...form.field('email', { errorKeys: ['email', 'userArchived'] })}
      />
    </ForgotPasswordForm>
  )
}

export default withPageDefaults({ userAuthentication: [false, true, 'NEEDS_PASSWORD_UPDATE'] })(
  PageUserForgotPasswordMain,
)
