import { useApolloClient } from '@apollo/client/react'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { type ReactNode, useContext, useEffect, useEffectEvent, useId, useRef, useState } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { UserContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Dialog } from '../../../ui/controls/Dialog'
import { DialogFormActions } from '../../../ui/forms/DialogFormActions'
import { DigitsField } from '../../../ui/forms/DigitsField'
import { Form } from '../../../ui/forms/Form'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { connectionFailed } from '../../../ui/forms/validationErrors'
import { sendUserAuthenticationCode, verifyUserAuthenticationCode } from './secondFactorCalls'

interface Props {
  readonly open: boolean
  /** The host now accepts large amounts in this session, so confirm again. The dialog doesn't close itself. */
  readonly onVerified: () => void
  readonly onCancel: () => void
  /** Called by the phone's Back button. By default, the same as `onCancel`. */
  readonly onBack?: () => void
  readonly cancelMessageId?: MessageId
  readonly verificationDialogTitle?: ReactNode
}

/**
 * Asks for a code that only the account's owner has received, before a large amount is sent. Open it for a large
 * amount, and whenever the host refuses an amount with `highRiskUser`.
 */
export const MFAVerifyDialog = ({ onBack, open, verificationDialogTitle, ...rest }: Props) => {
  const titleId = useId()
  return (
    <Dialog open={open} onBack={onBack ?? rest.onCancel} aria-labelledby={titleId}>
      <DialogTitle id={titleId}>
        {verificationDialogTitle ?? <FormattedMessage id="global.Two Factor Authentication" />}
      </DialogTitle>
      {/* Mounted again each time the dialog opens. This sends a new code and clears the old one. */}
      <CodeForm {...rest} />
    </Dialog>
  )
}

function CodeForm({ cancelMessageId, onCancel, onVerified }: Omit<Props, 'onBack' | 'open'>) {
  const client = useApolloClient()
  const { id: userID } = useContext(UserContext)
  const [deliveryMethod, setDeliveryMethod] = useState<'EMAIL' | 'PHONE' | null>(null)
  const [refusal, setRefusal] = useState<'Invalid Verification Code' | 'Verification Code Expired' | null>(
    null,
  )

  const isVerified = useRef(false)
  const form = useForm({
    name: 'verification-code',
    values: { verificationCode: '' },
    isUnpaidIfLeft: true,
    submit: async ({ verificationCode: code }, requestID): Promise<FormOutcome> => {
      setRefusal(null)
      const outcome = await verifyUserAuthenticationCode(client, { code, userID }, requestID)
      if (outcome.kind !== 'done') return outcome
      const { hasExpired, isValid } = outcome.value
      isVerified.current = Boolean(isValid)
      if (!isValid) setRefusal(hasExpired ? 'Verification Code Expired' : 'Invalid Verification Code')
      return undefined
    },
  })
  const submit = async () => {
    isVerified.current = false
    await form.submit()
    // The next submit starts at the same moment, so the user can't press Cancel between the two.
    if (isVerified.current) onVerified()
  }

  const { handleValidationError } = form
  const tellFailure = useEffectEvent(handleValidationError)
  useEffect(() => {
    void sendUserAuthenticationCode(client, userID).then((outcome) => {
      if (outcome.kind === 'done') setDeliveryMethod(outcome.value.deliveryMethod)
      // The user must not wait for a code that never comes.
      else tellFailure(outcome.kind === 'refused' ? outcome.error : connectionFailed)
    })
  }, [client, userID])

  return (
    <DialogContent>
      <DialogContentText sx={{ mb: 2 }}>
        {!deliveryMethod && <FormattedMessage id="global.Please enter the verification code_DEFAULT" />}
        <span role="status">
          {deliveryMethod && (
            <FormattedMessage id={`global.Please enter the verification code_${deliveryMethod}`} />
          )}
        </span>
      </DialogContentText>
      <Form
        form={{ ...form, submit }}
        actions={<DialogFormActions cancelMessageId={cancelMessageId} onCancel={onCancel} />}
      >
        <DigitsField
          {...form.field('verificationCode')}
          autoComplete="one-time-code"
          autoFocus
          label="global.Verification Code"
          errorText={refusal && <FormattedMessage id={`global.${refusal}`} />}
        />
      </Form>
    </DialogContent>
  )
}
