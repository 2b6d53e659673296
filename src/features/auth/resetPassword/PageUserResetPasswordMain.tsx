import { useContext } from 'react'
import { errorKeyOf, oneKeyError } from '../../../../contract/ValidatedError'
import { UserContext } from '../../../core/contexts/contexts'
import { isWeb } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { NewPasswordField } from '../../../ui/forms/NewPasswordField'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { useForm } from '../../../ui/forms/useForm'
import { isOneOf } from '../../../ui/forms/validationErrors'
import { useHistoryEntry } from '../../../ui/pages/historyEntry'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { useLocation } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { SignOutFirst } from '../signOut/SignOutFirst'
import { useSetPassword } from './useSetPassword'
import type { NewPassword } from './validateNewPassword'

const linkErrorKeys = ['token', 'invalidToken', 'expiredToken', 'tokenExpired']

const ResetPassword = withPageDefaults({ userAuthentication: false })(() => {
  const { token = '', userId = '' } = useRouteParams()
  const setPassword = useSetPassword()
  const [, navigate] = useLocation()

  const form = useForm<NewPassword>({
    name: 'reset-password',
    values: { password: '', confirmPassword: '' },
    validate: async (values) => (await import('./validateNewPassword')).validateNewPassword(values),
    submit: async (newPassword, requestID) => {
      // The link was cut off or changed.
      if (!/^[1-9]\d{0,8}$/.test(userId)) return { kind: 'refused', error: oneKeyError('invalidToken') }
      const request = { ...newPassword, isPhoneShell: !isWeb, token, userId: Number(userId) }
      // After the sign-in, the gate of this page opens the next page.
      const outcome = await setPassword(request, requestID)
      if (outcome?.kind !== 'refused' || errorKeyOf(outcome.error) !== 'needToOnboard') return outcome
      navigate('/onboarding/user', { replace: true })
      return undefined
    },
  })
  const isLinkRefused = form.validationErrors.some((details) => isOneOf(details, linkErrorKeys))

  return (
    <Form
      form={form}
      actions={
        <>
          <SubmitButton>
            <FormattedMessage id="global.Reset_Password" />
          </SubmitButton>
          {isLinkRefused && (
            <ButtonLink fullWidth size="large" to="/user/forgot-password" variant="outlined">
              <FormattedMessage id="global.Forgot_Password" />
            </ButtonLink>
          )}
        </>
      }
    >
      <NewPasswordField
        {...form.field('password', { errorKeys: ['password', ...linkErrorKeys, 'passwordWarnings'] })}
      />
      <PasswordField isNew label="global.Confirm_Password" {...form.field('confirmPassword')} />
    </Form>
  )
})

export default function PageUserResetPasswordMain() {
  const { id } = useContext(UserContext)
  const { isDone } = useHistoryEntry()
  return id !== 0 && !isDone ? <SignOutFirst /> : <ResetPassword />
}
