/*
 * Renders the field for a code from a text message with an explanation above it, and the button
 * that requests another code. The button is a separate component, which the caller places and
 * wires up.
 */
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import type { WholeNumber } from '../../../../contract/phoneNumbers'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { PhoneNumber } from '../../../ui/controls/PhoneNumber'
import { DigitsField } from '../../../ui/forms/DigitsField'
import type { FieldProps } from '../../../ui/forms/useForm'

/**
 * Errors to show at the code field. Problems with the token, the user or the rate limit have no
 * field of their own, so they are listed too.
 */
export const phoneCodeErrorKeys = [
  'code',
  'incorrectCode',
  'tokenExpired',
  'tokenInvalid',
  'unauthenticated',
  'userId',
  'userMismatch',
  'rateLimitExceeded',
]

interface Props extends FieldProps {
  /** The number to which the code was sent. */
  readonly phone: WholeNumber
  /**
   * Has no effect when `intro` is given.
   */
  readonly introId?: MessageId
  /** Shown instead of the usual text about the code and the number. */
  readonly intro?: ReactNode
}

/** Asks for the code from a text message. */
export const PhoneCodeField = ({
  intro,
  introId = 'global.Mobile_Confirm_Code_Field_Sub_Text',
  phone,
  ...field
}: Props) => {
  // Ties the explanation to the input, so that screen readers announce it with the field. `useId`
  // keeps the id unique if the page shows several such fields.
  const id = useId()
  return (
    <>
      <div id={id}>
        {intro ?? (
          <>
            <Typography>
              <FormattedMessage id={introId} />
            </Typography>
            <Typography sx={{ mb: 1.5, fontWeight: 600 }}>
              <PhoneNumber phone={phone} />
            </Typography>
          </>
        )}
      </div>
      <DigitsField
        {...field}
        aria-describedby={id}
        autoComplete="one-time-code"
        autoFocus
        label="global.Mobile_Confirm_Code_Field_Hint_Text"
      />
    </>
  )
}

interface ResendProps {
  readonly disabled: boolean
  readonly onClick: () => void
}

export const ResendCodeButton = (props: ResendProps) => (
  <Button {...props} fullWidth size="large">
    <FormattedMessage id="global.Mobile_Confirm_Code_Request_Resend" />
  </Button>
)
