/*
 * Runs the last onboarding step: it sets the new password, but only after the Social Security
 * check has passed. A submit with `ssnPassed` false sends nothing and opens the dialog instead.
 * When the dialog has stored its new token and `ssnPassed`, it submits this form again, and that
 * second pass sends the password.
 */
import { useContext, useState } from 'react'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { isPhoneShell } from '../../../core/services/shell'
import { Form } from '../../../ui/forms/Form'
import { NewPasswordField } from '../../../ui/forms/NewPasswordField'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { useForm } from '../../../ui/forms/useForm'
import { useSetPassword } from '../resetPassword/useSetPassword'
import type { NewPassword } from '../resetPassword/validateNewPassword'
import { skipSplash } from '../splash/splashSkip'
import { OnboardingStepFrame, stepFormId } from './OnboardingStepFrame'
import { type Onboarding, useOnboardingInput } from './onboardingInput'
import { SSNVerificationModal } from './SSNVerificationModal'

export function OnboardingSetPasswordStep() {
  const { appId } = useContext(MetadataContext)
  const [isAskingSSN, setAskingSSN] = useState(false)
  const setPassword = useSetPassword()
  const input = useOnboardingInput()
  const form = useForm<Onboarding, NewPassword>({
    name: 'onboarding.set-password',
    values: input,
    // The shared input calls the field `newPassword`, while the validator takes it as `password`.
    // That is why the field below lists `password` among its error keys.
    validate: async ({ confirmPassword, newPassword }) =>
      (await import('../resetPassword/validateNewPassword')).validateNewPassword({
        password: newPassword,
        confirmPassword,
      }),
    submit: async (newPassword, requestID) => {
      // Read at submit time, since the dialog replaces the token just before it submits this form.
      // Values from an earlier render would still hold the old token and `ssnPassed` false.
      const { ssnPassed, token, userId } = input.get().values
      // Checked first, because the dialog needs a token for its own call.
      if (!token) return { kind: 'refused', error: oneKeyError('token') }
      if (!ssnPassed) {
        setAskingSSN(true)
        return undefined
      }
      const request = { ...newPassword, appID: appId, isPhoneShell, token, userId }
      const failure = await setPassword(request, requestID)
      if (failure) return failure
      // The page's gate opens the dashboard.
      void skipSplash()
      return undefined
    },
  })

  return (
    <OnboardingStepFrame step={3} introId="global.Change Password Orvel Pay Message">
      <Form id={stepFormId} form={form}>
        <NewPasswordField
          label="global.New_Password"
          {...form.field('newPassword', { errorKeys: ['password', 'passwordWarnings'] })}
        />
        <PasswordField isNew label="global.Confirm_New_Password" {...form.field('confirmPassword')} />
      </Form>
      <SSNVerificationModal
        open={isAskingSSN}
        onClose={() => setAskingSSN(false)}
        onPassed={() => void form.submit()}
        onTokenRefused={form.handleValidationError}
      />
    </OnboardingStepFrame>
  )
}
