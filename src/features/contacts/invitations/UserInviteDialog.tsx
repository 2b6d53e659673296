import Box from '@mui/material/Box'
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import { useId } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CancelButton } from '../../../ui/controls/CancelButton'
import { Dialog } from '../../../ui/controls/Dialog'
import { Form } from '../../../ui/forms/Form'
import { TextField } from '../../../ui/forms/TextField'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { useInvitation } from './useInvitation'

interface Props {
  readonly handleType: 'email' | 'phone'
  readonly handle: string
  readonly onClose: () => void
}

/** Says that nobody has this e-mail address or mobile number. For an e-mail address, offers to send an invitation. */
export function UserInviteDialog({ handle, handleType, onClose }: Props) {
  const titleId = useId()
  const isEmail = handleType === 'email'
  return (
    <Dialog open aria-labelledby={titleId} aria-describedby={`${titleId}text`} closesBeside onBack={onClose}>
      <DialogTitle id={titleId}>
        <FormattedMessage id={isEmail ? 'global.Invite this person to Tolvana?' : 'global.User Not Found'} />
      </DialogTitle>
      {isEmail ? (
        <EmailInvitation email={handle} onClose={onClose} textId={`${titleId}text`} />
      ) : (
        <>
          <DialogContent id={`${titleId}text`}>
            <FormattedMessage id="global.validation.onboarding.access.unableToLocateAccount.any.invalid" />
          </DialogContent>
          <DialogActions>
            <CancelButton autoFocus onClick={onClose} />
          </DialogActions>
        </>
      )}
    </Dialog>
  )
}

interface InvitationProps extends Pick<Props, 'onClose'> {
  readonly email: string
  readonly textId: string
}

function EmailInvitation({ email, onClose, textId }: InvitationProps) {
  const form = useInvitation(email, onClose)
  return (
    <DialogContent>
      <div id={textId}>
        <FormattedMessage id="user_invite_body_message" />
      </div>
      <Box sx={{ mt: 2.5 }}>
        <Form
          form={form}
          actions={
            <DialogActions sx={{ p: 0 }}>
              <CancelButton onClick={onClose} />
              <Button autoFocus loading={useSubmitting()} type="submit" variant="contained">
                <FormattedMessage id="global.Invite" />
              </Button>
            </DialogActions>
          }
        >
          <TextField {...form.field('email')} label="global.Email_Address" type="email" autoComplete="off" />
        </Form>
      </Box>
    </DialogContent>
  )
}
