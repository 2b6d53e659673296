import Link from '@mui/material/Link'
import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { HandleTextField, INPUT_TYPE } from '../../../ui/forms/HandleTextField'
import { PasswordField } from '../../../ui/forms/PasswordField'
import type { PresumedHandle } from './presumedHandle'
import { useSignIn } from './useSignIn'

const handleErrorKeys = [
  'handle',
  'email',
  'phone',
  'emailInPhone',
  'phoneInEmail',
  'emptyPhone',
  'userArchived',
]
const passwordErrorKeys = [
  'expiredTempPassword',
  'password',
  'rateLimitExceeded',
  'rateLimitExceededHour',
  'rateLimitExceededDay',
]

export function SignInForm({ presumedHandle }: { readonly presumedHandle: PresumedHandle }) {
  const { form, switchType } = useSignIn(presumedHandle)
  const { type } = form.values
  const isEmail = type === INPUT_TYPE.EMAIL
  return (
    <>
      <Typography sx={{ mb: 3 }}>
        <FormattedMessage id={isEmail ? 'Sign_In_Email_PW' : 'Sign_In_Mobile_PW'} />{' '}
        <Link
          component="button"
          type="button"
          variant="body1"
          onClick={switchType}
          sx={{ textAlign: 'left', verticalAlign: 'baseline' }}
        >
          <FormattedMessage id={isEmail ? 'Use_Phone_Sign_In' : 'User_Email_Sign_In'} />
        </Link>
      </Typography>
      <Form
        form={form}
        actions={
          <SubmitButton>
            <FormattedMessage id="global.Sign_In" />
          </SubmitButton>
        }
      >
        <HandleTextField
          type={type}
          handle={form.field('handle', { errorKeys: handleErrorKeys })}
          prefix={form.field('handlePrefix')}
        />
        <PasswordField {...form.field('password', { errorKeys: passwordErrorKeys, checkOnLeave: true })} />
      </Form>
    </>
  )
}
