/*
 * Asks the host for a new temporary password, with the onboarding token as the only thing in the
 * request body. There are no fields to fill in; the form supplies the request ID and keeps the
 * errors. A failure shows one general text with a support link, whatever the error was.
 */
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { ErrorText } from '../../../ui/controls/ErrorText'
import { MessageDialog } from '../../../ui/controls/MessageDialog'
import { SupportLink } from '../../../ui/controls/SupportLink'
import { useForm } from '../../../ui/forms/useForm'
import { useSubmitting } from '../../../ui/pages/VisitContext'

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly token: string
}

/** Offers a new temporary password after the old one has expired. */
export function RequestNewTempPasswordModal({ onClose, open, token }: Props) {
  const form = useForm({
    name: 'onboarding.resend-temp-password',
    values: {},
    submit: async (_, requestID) => {
      const outcome = await outcomeOf(
        request.post('/server/user/onboard/send-new-temp-password').requestID(requestID).send({ token }),
      )
      // Only a success closes the dialog, so after a failure the user can try again or turn to
      // support.
      if (outcome.kind === 'done') onClose()
      return outcome
    },
  })
  // The component stays mounted while only `open` changes, so its errors outlive a closed dialog.
  // Without clearing them, the old failure would still be there at the next opening.
  const close = () => {
    form.clearErrors()
    onClose()
  }

  return (
    <MessageDialog
      open={open}
      closesBeside
      onBack={close}
      titleId="Request_New_Temporary_Password_Title"
      text={<FormattedMessage id="Request_New_Temporary_Password_Body" />}
      actions={
        <>
          <CancelButton onClick={close} />
          <Button loading={useSubmitting()} onClick={() => void form.submit()} variant="contained">
            <FormattedMessage id="global.Resend" />
          </Button>
        </>
      }
    >
      {form.validationErrors.length > 0 && (
        <ErrorText sx={{ display: 'block', mt: 2 }}>
          <FormattedMessage id="Request_New_Temporary_Password_Error" values={{ support: <SupportLink /> }} />
        </ErrorText>
      )}
    </MessageDialog>
  )
}
