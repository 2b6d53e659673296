/*
 * Lets the user enter the code sent to the phone and moves on once the server has confirmed it.
 * Two forms share the values of the sign-up input: one checks and submits the code, the other asks
 * for a new code. A confirmed code is stored in the record as `verification`, which
 * `validateSignUp` later puts into the request that creates the user.
 */
import Divider from '@mui/material/Divider'
import { useContext } from 'react'
import { EventsContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../../ui/controls/StepperNextButton'
import { Form } from '../../../ui/forms/Form'
import { useForm } from '../../../ui/forms/useForm'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { PhoneCodeField, phoneCodeErrorKeys, ResendCodeButton } from '../phoneCode/PhoneCodeField'
import { useSignUpInput } from './SignUpInput'
import type { SignUpRecord } from './SignUpRecord'
import { SignUpStepFrame, stepFormId } from './SignUpStepFrame'
import { phoneOf, useSignUpCalls } from './signUpCalls'
import { pageUserSignUpAccountRoute, pageUserSignUpSendEmailVerificationRoute } from './signUpPages'
import { pathAfterVerification } from './signUpStages'

/** Asks for the code that the first step has sent. */
export function SignUpVerifyPhoneStep() {
  const events = useContext(EventsContext)
  const [, navigate] = useLocation()
  const { confirmMobileCode, requestMobileCode } = useSignUpCalls()
  const input = useSignUpInput()
  const isSubmitting = useSubmitting()
  const form = useForm<SignUpRecord, { code: string }>({
    name: 'user.phone.verify',
    values: input,
    validate: async ({ confirmCode: code }) =>
      (await import('../phoneCode/validateCode')).validateCode({ code }),
    submit: async ({ code }, requestID) => {
      // The validated value holds only the code, so the phone number, country and type are read
      // from the shared input at the moment of submission.
      const record = input.get().values
      // If the user comes back to this step, the code is already used up.
      if (code !== record.verification) {
        const outcome = await confirmMobileCode({ ...phoneOf(record), confirmCode: code }, requestID)
        // Any other outcome goes back to the form. `verification` stays as it was and the user
        // stays on this step.
        if (outcome.kind !== 'done') return outcome
        // Must be stored once the call has succeeded, since the comparison above relies on it.
        // With '1234' stored, submitting '1234' again goes straight on, while '5678' is sent to
        // the server.
        form.setValues({ verification: code })
      }
      // `record` was read before `setValues`, but the path depends only on country and type, which
      // that call leaves alone. 'MX' leads to the ID scan, other countries to the profile.
      navigate(pathAfterVerification(record))
      return undefined
    },
  })
  // Has no `validate`, so a new code can be requested while the code field is still empty.
  const resend = useForm<SignUpRecord>({
    name: 'user.phone.verify',
    values: input,
    submit: async (record) => {
      const outcome = await requestMobileCode(phoneOf(record))
      if (outcome.kind === 'done') events.next({ name: 'user.phone.code.resend.success' })
      return outcome
    },
  })

  const { phoneCountryCallingCode, phoneNumber, type } = form.values
  const accountPath = expressRouteReverse(pageUserSignUpAccountRoute, { type })
  // A new record has an empty phone number, so opening this page directly leads back to the first
  // step. The return has to stay below the hooks, which must run in the same order on each render.
  if (!phoneNumber) return <Redirect to={accountPath} replace />
  return (
    <SignUpStepFrame
      stage="verification"
      next={<StepperNextButton form={stepFormId} type="submit" />}
      previous={<StepperBackButton to={accountPath} />}
    >
      <Form
        id={stepFormId}
        form={form}
        actions={
          <>
            <ResendCodeButton disabled={isSubmitting} onClick={() => void resend.submit()} />
            <Divider>
              <FormattedMessage id="Or" />
            </Divider>
            <ButtonLink
              fullWidth
              size="large"
              to={expressRouteReverse(pageUserSignUpSendEmailVerificationRoute, { type })}
            >
              <FormattedMessage id="Mobile_Verify_Email_Instead" />
            </ButtonLink>
          </>
        }
      >
        <PhoneCodeField
          {...form.field('confirmCode', { errorKeys: phoneCodeErrorKeys })}
          phone={`+${phoneCountryCallingCode} ${phoneNumber}`}
        />
      </Form>
    </SignUpStepFrame>
  )
}
