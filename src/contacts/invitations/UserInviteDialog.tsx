import Box from '@mui/material/Box'
import { useId } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { Form } from '../../ui/forms/Form'
import { TextField } from '../../ui/forms/TextField'
import { useInvitation } from './useInvitation'

interface Props {
  readonly handleType: 'email' | 'phone'
  readonly handle: string
  readonly onClose: () => void
}

/** Says that nobody has this e-mail address or mobile number, and offers to invite whoever reads e-mail. */
export const UserInviteDialog = ({ handle, handleType, onClose }: Props) =>
  handleType === 'email' ? (
    <EmailInvitationDialog email={handle} onClose={onClose} />
  ) : (
    <MessageDialog
      open
      onClose={onClose}
      titleId="global.User Not Found"
      text={<FormattedMessage id="global.validation.onboarding.access.unableToLocateAccount.any.invalid" />}
      actions={
        <Button autoFocus onClick={onClose}>
          <FormattedMessage id="global.Cancel" />
        </Button>
      }
    />
  )

function EmailInvitationDialog({ email, onClose }: { readonly email: string; readonly onClose: () => void }) {
  const form = useInvitation(email, onClose)
  const formId = useId()
  return (
    <MessageDialog
      open
      onClose={onClose}
      titleId="global.Invite this person to Tolvana?"
      text={<FormattedMessage id="user_invite_body_message" />}
      actions={
        <>
          <Button onClick={onClose}>
            <FormattedMessage id="global.Cancel" />
          </Button>
          <Button autoFocus type="submit" form={formId} variant="contained">
            <FormattedMessage id="global.Invite" />
          </Button>
        </>
      }
    >
      <Box sx={{ mt: 2.5 }}>
        <Form form={form} id={formId}>
          <TextField {...form.field('email')} label="global.Email_Address" type="email" autoComplete="off" />
        </Form>
      </Box>
    </MessageDialog>
  )
}
