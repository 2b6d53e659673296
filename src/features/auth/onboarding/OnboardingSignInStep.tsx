/*
 * Runs the second onboarding step: it checks the e-mail address and the temporary password with
 * the host, then stores the new token and the user id for the password step. An expired temporary
 * password isn't shown as a field error; it opens a dialog that can request another one.
 */
import { useContext, useState } from 'react'
import { errorKeyOf } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { thisDevice } from '../../../core/device/thisDevice'
import { isPhoneShell } from '../../../core/services/shell'
import { Form } from '../../../ui/forms/Form'
import { PasswordField } from '../../../ui/forms/PasswordField'
import { TextField } from '../../../ui/forms/TextField'
import { useForm } from '../../../ui/forms/useForm'
import { useLocation } from '../../../ui/pages/router'
import { OnboardingStepFrame, stepFormId } from './OnboardingStepFrame'
import { useOnboardingCall } from './onboardingCalls'
import { type Onboarding, useOnboardingInput } from './onboardingInput'
import { pageOnboardingChangePasswordRoute } from './onboardingPages'
import { RequestNewTempPasswordModal } from './RequestNewTempPasswordModal'

/**
 * Rate limits have no field of their own, so they appear at the password.
 */
const passwordErrorKeys = ['password', 'rateLimitExceeded', 'rateLimitExceededHour', 'rateLimitExceededDay']

export function OnboardingSignInStep() {
  const { appId } = useContext(MetadataContext)
  const [, navigate] = useLocation()
  const [isExpired, setExpired] = useState(false)
  const callHost = useOnboardingCall()
  const input = useOnboardingInput()
  const form = useForm<Onboarding, object>({
    name: 'onboarding.sign-in',
    values: input,
    validate: async (values) =>
      (await import('./validateTemporaryPassword')).validateTemporaryPassword(values),
    submit: async (credentials, requestID) => {
      const { deviceId } = await thisDevice()
      // `credentials` is the validator's value: the handle, the same text as `email`, the password
      // and the first step's token. An error under `email` therefore belongs at the handle field.
      const body = { ...credentials, appId, deviceId, handlePrefix: '', isPhoneShell, type: 'EMAIL' }
      const outcome = await callHost('verify-credentials', body, requestID)
      // Must come before the general check below, which would hand this refusal to the form as an
      // ordinary error.
      if (outcome.kind === 'refused' && errorKeyOf(outcome.error) === 'expiredTempPassword') {
        setExpired(true)
        return undefined
      }
      if (outcome.kind !== 'done') return outcome
      const { token, userId } = outcome.value
      // Stored before navigating, because the next step can't submit without a token. The
      // temporary password isn't needed any more and is dropped.
      input.setValues({ token, userId, password: '' })
      navigate(pageOnboardingChangePasswordRoute)
      return undefined
    },
  })

  return (
    <OnboardingStepFrame step={2} introId="global.Sign In Orvel Pay Message">
      <Form id={stepFormId} form={form}>
        <TextField
          autoComplete="email"
          label="global.Email_Address"
          type="email"
          {...form.field('handle', { errorKeys: ['handle', 'email'] })}
        />
        <PasswordField {...form.field('password', { errorKeys: passwordErrorKeys, checkOnLeave: true })} />
      </Form>
      <RequestNewTempPasswordModal
        open={isExpired}
        onClose={() => setExpired(false)}
        token={form.values.token}
      />
    </OnboardingStepFrame>
  )
}
