import Typography from '@mui/material/Typography'
import { useContext, useEffect, useEffectEvent, useState } from 'react'
import type { ValidatedError } from '../../../../contract/ValidatedError'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { ErrorIcon, MailIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { PhoneNumber } from '../../../ui/controls/PhoneNumber'
import { StepperBackButton } from '../../../ui/controls/StepperBackButton'
import { useErrorText } from '../../../ui/forms/useErrorText'
import { Redirect } from '../../../ui/pages/router'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { SignUpAccountExists } from './SignUpAccountExists'
import { useSignUpInput } from './SignUpInput'
import { SignUpStepFrame } from './SignUpStepFrame'
import { handlesOf, useSignUpCalls } from './signUpCalls'
import { pageUserSignUpAccountRoute, pageUserSignUpVerifyPhoneRoute } from './signUpPages'

type Result = 'sending' | 'sent' | { readonly error: ValidatedError | null }

/** Sends the link that verifies the e-mail address. */
export function SignUpSendEmailVerificationStep() {
  const { verifiesEmailFirst } = useContext(MetadataContext)
  const { sendEmailVerification } = useSignUpCalls()
  const textOf = useErrorText('sign-up')
  const record = useSignUpInput().get().values
  const { email, type } = record
  const [result, setResult] = useState<Result>('sending')

  const send = async () => {
    setResult('sending')
    const outcome = await sendEmailVerification(handlesOf(record))
    if (outcome.kind === 'done') setResult('sent')
    else setResult({ error: outcome.kind === 'refused' ? outcome.error : null })
  }
  const handleOpening = useEffectEvent(() => {
    if (email) void send()
  })
  useEffect(() => handleOpening(), [])

  const accountPath = expressRouteReverse(pageUserSignUpAccountRoute, { type })
  if (!email) return <Redirect to={accountPath} replace />
  const reason = typeof result === 'object' ? result.error?.details[0] : undefined
  const hasAccount = reason?.path[0] === 'emailExists'
  return (
    <SignUpStepFrame stage="verification" previous={<StepperBackButton to={accountPath} />}>
      {result === 'sending' && <CenteredSpinner />}
      {result === 'sent' && (
        <MessagePanel
          isResult
          icon={<MailIcon />}
          actions={
            verifiesEmailFirst && (
              <ButtonLink to={expressRouteReverse(pageUserSignUpVerifyPhoneRoute, { type })}>
                <FormattedMessage id="Mobile_Verify_Phone_Instead" />
              </ButtonLink>
            )
          }
        >
          <FormattedMessage id="global.Sent_an_email_to_Email" values={{ email: <strong>{email}</strong> }} />
          <br />
          <FormattedMessage id="Please_follow_email_instructions_signup" />.
          {verifiesEmailFirst && (
            <Typography sx={{ mt: 1 }}>
              <FormattedMessage
                id="Code_Sent_To_Phone_Too"
                values={{
                  phone: <PhoneNumber phone={`+${record.phoneCountryCallingCode} ${record.phoneNumber}`} />,
                }}
              />
            </Typography>
          )}
        </MessagePanel>
      )}
      {hasAccount && <SignUpAccountExists email={email} />}
      {typeof result === 'object' && !hasAccount && (
        <MessagePanel
          isResult
          icon={<ErrorIcon />}
          actions={
            <Button variant="contained" onClick={() => void send()}>
              <FormattedMessage id="Retry" />
            </Button>
          }
          errorText={reason && textOf(reason)}
        >
          <FormattedMessage id="global.Failed_to_resend_verification_code" />
        </MessagePanel>
      )}
    </SignUpStepFrame>
  )
}
