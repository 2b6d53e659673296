/*
 * Draws a form with one field for a code. The values, checks and sending belong to the form model
 * that is passed in, and sending another code belongs to the parent. Its button is off while the
 * form is submitting.
 */
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { SubmitButton } from '../../ui/controls/SubmitButton'
import { DigitsField } from '../../ui/forms/DigitsField'
import { Form } from '../../ui/forms/Form'
import type { Form as FormModel } from '../../ui/forms/useForm'

/**
 * Errors under these keys appear at the code field. Some, such as tokenExpired or
 * rateLimitExceeded, aren't about the digits, but the form has no other field to show them.
 */
const codeErrorKeys = [
  'code',
  'incorrectCode',
  'tokenExpired',
  'tokenInvalid',
  'unauthenticated',
  'userId',
  'userMismatch',
  'rateLimitExceeded',
]

interface Props {
  readonly form: FormModel<{ readonly code: string }>
  readonly onResend: () => void
}

/** Takes the code that went to a mobile number, or sends another one. */
export const ConfirmCodeForm = ({ form, onResend }: Props) => (
  <Form
    form={form}
    actions={
      <>
        <SubmitButton>
          <FormattedMessage id="global.Submit" />
        </SubmitButton>
        <Button disabled={form.isSubmitting} fullWidth onClick={onResend} size="large">
          <FormattedMessage id="global.Mobile_Confirm_Code_Request_Resend" />
        </Button>
      </>
    }
  >
    <DigitsField
      {...form.field('code', { errorKeys: codeErrorKeys })}
      autoComplete="one-time-code"
      helperText={<FormattedMessage id="global.Mobile_Confirm_Code_Field_Sub_Text" />}
      label="global.Mobile_Confirm_Code_Field_Hint_Text"
    />
  </Form>
)
