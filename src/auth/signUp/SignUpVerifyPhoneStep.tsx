/*
 * Has the user confirm a phone number with the code sent to it. Two forms are built on the same
 * `input`: `form` checks the code and moves on, while `resend` asks for another code and stays on
 * the page. A confirmed code is kept in the record as `verification`, so coming back to this step
 * with the same code costs no second call.
 */
import Divider from '@mui/material/Divider'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { Redirect, useLocation } from 'wouter'
import { oneKeyError } from '../../../contract/ValidatedError'
import { EventsContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ButtonLink } from '../../ui/controls/ButtonLink'
import { StepperBackButton } from '../../ui/controls/StepperBackButton'
import { StepperNextButton } from '../../ui/controls/StepperNextButton'
import { DigitsField } from '../../ui/forms/DigitsField'
import { Form } from '../../ui/forms/Form'
import { useForm } from '../../ui/forms/useForm'
import { expressRouteReverse } from '../../ui/pages/routes'
import { useSignUpInput } from './SignUpInput'
import type { SignUpRecord } from './SignUpRecord'
import { SignUpStepFrame, stepFormId } from './SignUpStepFrame'
import { phoneOf, useSignUpCalls } from './signUpCalls'
import { pageUserSignUpAccountRoute, pageUserSignUpSendEmailVerificationRoute } from './signUpPages'
import { pathAfterVerification } from './signUpStages'

/**
 * Errors with these keys belong to the code field. 'code' has to stay among them, since
 * `codeMissing` is built on it.
 */
const codeErrorKeys = ['code', 'incorrectCode', 'tokenExpired', 'tokenInvalid', 'rateLimitExceeded']

/** Takes the code that the first step has sent. */
export function SignUpVerifyPhoneStep() {
  const events = useContext(EventsContext)
  const [, navigate] = useLocation()
  const { confirmMobileCode, requestMobileCode } = useSignUpCalls()
  const input = useSignUpInput()
  const form = useForm<SignUpRecord>({
    name: 'user.phone.verify',
    values: input,
    submit: async (record, requestID) => {
      const { confirmCode, verification } = record
      // This must come before the comparison below: with neither a code nor a `verification` in
      // the record the two would be equal, and the step would let the user pass unconfirmed.
      if (!confirmCode) return { kind: 'refused', error: codeMissing }
      // Whoever comes back to this step has already spent the code.
      if (confirmCode !== verification) {
        // Say '123456' is typed and nothing is verified yet: the code is sent, and after a success
        // `verification` holds '123456' too, so submitting again goes straight to the next step.
        // Another code differs from it and is sent.
        const outcome = await confirmMobileCode({ ...phoneOf(record), confirmCode }, requestID)
        // A failure goes back to the form and leaves `verification` as it was.
        if (outcome.kind !== 'done') return outcome
        form.setValues({ verification: confirmCode })
      }
      navigate(pathAfterVerification(record))
      return undefined
    },
  })
  // Kept apart from `form` so that asking for a new code doesn't depend on one being typed. It has
  // no fields of its own; the button below submits it directly.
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
  // The code can't be tied to a number that isn't in the record, so the user goes back to the
  // account step. It stands after the hooks, which must run on every render.
  if (!phoneNumber) return <Redirect to={accountPath} replace />
  return (
    <SignUpStepFrame
      stage="verification"
      next={<StepperNextButton form={stepFormId} type="submit" />}
      previous={<StepperBackButton onClick={() => navigate(accountPath)} />}
    >
      <Typography>
        <FormattedMessage id="global.Mobile_Confirm_Code_Field_Sub_Text" />
      </Typography>
      <Typography sx={{ mb: 3, fontWeight: 600 }}>
        +{phoneCountryCallingCode} {phoneNumber}
      </Typography>
      <Form
        id={stepFormId}
        form={form}
        actions={
          <>
            <Button disabled={form.isSubmitting} fullWidth onClick={() => void resend.submit()}>
              <FormattedMessage id="global.Mobile_Confirm_Code_Request_Resend" />
            </Button>
            <Divider>
              <FormattedMessage id="Or" />
            </Divider>
            <ButtonLink
              fullWidth
              to={expressRouteReverse(pageUserSignUpSendEmailVerificationRoute, { type })}
            >
              <FormattedMessage id="Mobile_Verify_Email_Instead" />
            </ButtonLink>
          </>
        }
      >
        <DigitsField
          {...form.field('confirmCode', { errorKeys: codeErrorKeys })}
          autoComplete="one-time-code"
          autoFocus
          label="global.Mobile_Confirm_Code_Field_Hint_Text"
        />
      </Form>
    </SignUpStepFrame>
  )
}

/**
 * The refusal for an empty field: the usual error for 'code', with the type of each detail set to
 * 'any.empty'. It can be declared below the component because `submit` reads it only after the
 * module has loaded.
 */
const codeMissing = {
  ...oneKeyError('code'),
  details: oneKeyError('code').details.map((details) => ({ ...details, type: 'any.empty' })),
}
