/*
 * Draws the sign-in form for an email or a phone number, with links below it for those who can't
 * get in. useSignIn holds the values and the sending, and the type among those values decides
 * which texts and which kind of field appear. The edition decides which links are offered and in
 * what order.
 */
import Link from '@mui/material/Link'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT, APP_ID_ORVEL } from '../../locale/editions/appIds'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { LinkText } from '../../ui/controls/LinkText'
import { SubmitButton } from '../../ui/controls/SubmitButton'
import { Form } from '../../ui/forms/Form'
import { HandleTextField, INPUT_TYPE } from '../../ui/forms/HandleTextField'
import { PasswordField } from '../../ui/forms/PasswordField'
import { pageOnboardingUserRoute, pageUserForgotPasswordRoute, pageUserSignUpRoute } from '../authRoutes'
import type { PresumedHandle } from './presumedHandle'
import { handleOf, useSignIn } from './useSignIn'

/**
 * These errors appear at the handle, including those about the account, such as userArchived, and
 * about the wrong kind of entry, such as phoneInEmail.
 */
const handleErrorKeys = [
  'handle',
  'email',
  'phone',
  'emailInPhone',
  'phoneInEmail',
  'emptyPhone',
  'userArchived',
]
/**
 * A temporary password that ran out and the limits on tries have no field of their own, so they
 * appear at the password.
 */
const passwordErrorKeys = [
  'expiredTempPassword',
  'password',
  'rateLimitExceeded',
  'rateLimitExceededHour',
  'rateLimitExceededDay',
]

export function SignInForm({ presumedHandle }: { readonly presumedHandle: PresumedHandle }) {
  const form = useSignIn(presumedHandle)
  const { type } = form.values
  const isEmail = type === INPUT_TYPE.EMAIL

  // Errors go first, since they may speak of the kind being left. Type and handle then change in
  // one call, so they stay a pair: from email to phone, the field takes what handleOf finds for
  // the phone in the presumed handle, in place of what was typed.
  const switchType = () => {
    const other = isEmail ? INPUT_TYPE.PHONE : INPUT_TYPE.EMAIL
    form.clearErrors()
    form.setValues({ type: other, ...handleOf(presumedHandle, other) })
  }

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
      <SignInHelp />
    </>
  )
}

/** The ways on for whoever can't sign in yet. Employers open the accounts of some editions. */
function SignInHelp() {
  const { appId } = useContext(MetadataContext)
  // Any app id besides these two gets the line for signing up. These two get the one for access
  // instead, placed after the password line.
  const isOpenedByEmployer = appId === APP_ID_ORVEL || appId === APP_ID_CASEVAULT
  // The links are elements handed to the messages as values, so each translation can place its
  // link where the sentence needs it.
  const signUp = <HelpLink id="to-sign-up" to={pageUserSignUpRoute} textId="global.Sign_up" />
  const getAccess = <HelpLink id="to-get-access" to={pageOnboardingUserRoute} textId="Get_Access" />
  const resetPassword = (
    <HelpLink id="to-reset-password" to={pageUserForgotPasswordRoute} textId="global.Reset_password" />
  )
  const password = (
    <FormattedMessage id="global.Forgot_your_password__Reset_password" values={{ resetPassword }} />
  )
  return (
    <Stack sx={{ gap: 1.5, mt: 3 }}>
      {isOpenedByEmployer ? (
        <>
          <div>{password}</div>
          <div>
            <FormattedMessage id="global.Get_Access_Line" values={{ getAccess }} />
          </div>
        </>
      ) : (
        <>
          <div>
            <FormattedMessage id="global.Dont_have_an_account__Sign_up" values={{ signUp }} />
          </div>
          <div>{password}</div>
        </>
      )}
    </Stack>
  )
}

/**
 * The id is for the element on the page and the textId for the message inside it.
 */
const HelpLink = ({ id, textId, to }: { id: string; textId: string; to: string }) => (
  <LinkText id={id} to={to}>
    <FormattedMessage id={textId} />
  </LinkText>
)
