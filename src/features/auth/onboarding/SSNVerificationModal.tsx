/*
 * Sends the last four digits with the current token to the host and records the result in the
 * shared input. Refusals go two ways: those about the token close the dialog and go to the
 * parent's form, as other digits couldn't cure them, and the rest stay with the form here. After a
 * success, `onPassed` lets the parent repeat the submit that opened the dialog.
 */
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { useContext } from 'react'
import { errorKeyOf, type ValidatedError } from '../../../../contract/ValidatedError'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { Dialog } from '../../../ui/controls/Dialog'
import { DigitsField } from '../../../ui/forms/DigitsField'
import { Form } from '../../../ui/forms/Form'
import { useForm } from '../../../ui/forms/useForm'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { useOnboardingCall } from './onboardingCalls'
import { OnboardingInput } from './onboardingInput'
import type { Last4SSN } from './validateLast4SSN'

/**
 * Looks for the word anywhere in the key, in upper or lower case: `tokenExpired` matches,
 * `incorrectLast4SSN` doesn't. An error without a key doesn't match either.
 */
const isAboutToken = (error: ValidatedError) => /token/i.test(errorKeyOf(error) ?? '')

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly onPassed: () => void
  readonly onTokenRefused: (error: ValidatedError) => void
}

/** Asks for the last four digits of the Social Security number before a new owner sets the password. */
export function SSNVerificationModal({ onClose, onPassed, onTokenRefused, open }: Props) {
  const callHost = useOnboardingCall()
  const input = useContext(OnboardingInput)
  const form = useForm<Last4SSN>({
    name: 'onboarding.verify-ssn',
    values: { last4SSN: '' },
    validate: async (values) => (await import('./validateLast4SSN')).validateLast4SSN(values),
    submit: async (values, requestID) => {
      // Read now and not at render, since each success replaces the token.
      const { token } = input.get().values
      const outcome = await callHost('verify-last4-ssn', { ...values, token }, requestID)
      if (outcome.kind === 'done') {
        // The new token and the flag go in together, because the parent needs both for its next
        // submit.
        input.setValues({ token: outcome.value.token, ssnPassed: true })
        onClose()
      } else if (outcome.kind === 'refused' && isAboutToken(outcome.error)) {
        onClose()
        onTokenRefused(outcome.error)
        // Reported as no error here, because the parent has already been given it.
        return undefined
      }
      return outcome
    },
  })
  // Takes the place of the form's own submit below. `onPassed` waits until this form's submit has
  // ended, so the parent's submit doesn't start inside it. The stored flag tells success from
  // refusal: the parent opens the dialog only while it's false.
  const submit = async () => {
    await form.submit()
    if (input.get().values.ssnPassed) onPassed()
  }

  const field = form.field('last4SSN', {
    errorKeys: ['last4SSN', 'incorrectLast4SSN', 'tooManyFailedSSNAttempts'],
  })
  return (
    <Dialog
      open={open}
      closesBeside
      onBack={onClose}
      aria-labelledby="verify-ssn"
      aria-describedby="verify-ssn-text"
    >
      <DialogTitle id="verify-ssn">
        <FormattedMessage id="Account_Verification" />
      </DialogTitle>
      <DialogContent>
        <DialogContentText id="verify-ssn-text" sx={{ mb: 2 }}>
          <FormattedMessage id="Please_Enter_The_Last_Four_Digits" />
        </DialogContentText>
        <Form id="verify-ssn-form" form={{ ...form, submit }}>
          <DigitsField
            {...field}
            autoComplete="off"
            autoFocus
            label="SSN_Last_Four_Digits"
            mask={(digits) => 'X'.repeat(digits.length)}
            maxDigits={4}
          />
        </Form>
      </DialogContent>
      <DialogActions>
        <CancelButton onClick={onClose} />
        <Button form="verify-ssn-form" loading={useSubmitting()} type="submit" variant="contained">
          <FormattedMessage id="global.Submit" />
        </Button>
      </DialogActions>
    </Dialog>
  )
}
