/*
 * Posts the token to the server to ask for another temporary password, and calls onClose once that
 * is done. The busy mark is shared through the submitting context, while a failure is kept here
 * and shown below the text. Whether the dialog is open stays with the parent.
 */
import { useContext, useState } from 'react'
import { ConfigContext } from '../../app/contexts/contexts'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { ErrorText } from '../../ui/controls/ErrorText'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { useMarkSubmitting, useSubmitting } from '../../ui/forms/SubmittingContext'

interface Props {
  readonly open: boolean
  readonly onClose: () => void
  readonly token: string
}

/** Offers another temporary password in place of one that ran out. */
export function RequestNewTempPasswordModal({ onClose, open, token }: Props) {
  const { location } = useContext(ConfigContext)
  const isSubmitting = useSubmitting()
  const markSubmitting = useMarkSubmitting()
  const [hasFailed, setFailed] = useState(false)

  // Clears the last failure first, so the old error doesn't stand beside a new try. Every outcome
  // other than done gives the same error text, and the dialog stays open for another attempt.
  const resend = async () => {
    setFailed(false)
    markSubmitting(true)
    const outcome = await outcomeOf(
      request
        .post(`${location.url}/server/user/onboard/send-new-temp-password`)
        .send({ token })
        .withCredentials(),
    )
    // Lifted before the outcome is read, so the button is free again after success and failure
    // alike. This counts on outcomeOf to turn a failed request into an outcome, because a throw
    // would skip this line.
    markSubmitting(false)
    if (outcome.kind === 'done') onClose()
    else setFailed(true)
  }

  return (
    <MessageDialog
      open={open}
      onClose={onClose}
      titleId="Request_New_Temporary_Password_Title"
      text={<FormattedMessage id="Request_New_Temporary_Password_Body" />}
      actions={
        <>
          <Button onClick={onClose}>
            <FormattedMessage id="global.Cancel" />
          </Button>
          <Button loading={isSubmitting} onClick={() => void resend()} variant="contained">
            <FormattedMessage id="global.Resend" />
          </Button>
        </>
      }
    >
      {hasFailed && (
        <ErrorText sx={{ display: 'block', mt: 2 }}>
          <FormattedMessage id="Request_New_Temporary_Password_Error" />
        </ErrorText>
      )}
    </MessageDialog>
  )
}
