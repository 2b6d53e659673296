import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ErrorIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { errorKey, firstErrorOf } from '../../../ui/forms/validationErrors'
import { useHistoryEntry } from '../../../ui/pages/historyEntry'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { Redirect } from '../../../ui/pages/router'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { AlreadyVerified } from './AlreadyVerified'
import { passwordErrorKeys, passwordErrorTextIds, useVerifyEmail } from './useVerifyEmail'

/** The page that the link in the e-mail opens, in any browser or phone. */
function UserVerifyEmailMain() {
  const { email = '', token = '', userID = '' } = useRouteParams()
  const user = useContext(UserContext)
  const form = useVerifyEmail({ email, token, userID })
  const { isDone } = useHistoryEntry()
  const isSubmitting = useSubmitting()
  const own = user.profiles.local.email
  const isVerified = String(user.id) === userID && own.value === email.toLowerCase() && own.verified
  if (isVerified && !isSubmitting) {
    return isDone ? <Redirect replace to="/dashboard" /> : <AlreadyVerified />
  }

  const address = <strong>{email}</strong>
  const error = firstErrorOf(form.validationErrors, passwordErrorKeys)
  if (form.validationErrors.length > 0 && !error) {
    return (
      <MessagePanel
        icon={<ErrorIcon />}
        actions={
          <Button variant="contained" onClick={() => void form.submit()}>
            <FormattedMessage id="Retry" />
          </Button>
        }
      >
        <span role="alert">
          <FormattedMessage id="Failed_to_verify_Email_Address_Email" values={{ email: address }} />
        </span>
      </MessagePanel>
    )
  }
  return (
    <Form
      form={form}
      actions={
        <SubmitButton>
          <FormattedMessage id="Confirm_Email" />
        </SubmitButton>
      }
    >
      <Typography component="div">
        <FormattedMessage id="Provide_Password_To_Confirm_Email" />
        <Box sx={{ my: 1, overflowWrap: 'anywhere' }}>{address}</Box>
      </Typography>
      <PasswordField
        {...form.field('password', { errorKeys: passwordErrorKeys })}
        label="Password"
        errorText={
          error && <FormattedMessage id={passwordErrorTextIds[errorKey(error)] ?? 'Incorrect_Password'} />
        }
      />
    </Form>
  )
}

export default withPageDefaults({ userAuthentication: null })(UserVerifyEmailMain)
