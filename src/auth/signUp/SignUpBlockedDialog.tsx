/*
 * Shows a dialog that tells why a sign-up can't go on, with a single button to close it. The
 * parent owns `open`: the button merely calls `onRequestComplete`, and the dialog stays until the
 * parent changes the prop. The ids of title and text are repeated in the aria attributes, so they
 * must be changed together. Line breaks in the translated text are kept by 'pre-line'.
 */
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { Dialog } from '../../ui/controls/Dialog'

interface Props {
  readonly open: boolean
  readonly onRequestComplete: () => void
}

/** Someone of this name and birthday has an account already; only the support can tell the two apart. */
export const SignUpBlockedDialog = ({ onRequestComplete, open }: Props) => (
  <Dialog open={open} aria-labelledby="blocked-title" aria-describedby="blocked-text">
    <DialogTitle id="blocked-title">
      <FormattedMessage id="Blocked_Sign_Up_Name_DOB_Dialog_Title" />
    </DialogTitle>
    <DialogContent>
      <DialogContentText id="blocked-text" sx={{ whiteSpace: 'pre-line' }}>
        <FormattedMessage id="Blocked_Sign_Up_Name_DOB_Dialog_Text" />
      </DialogContentText>
    </DialogContent>
    <DialogActions>
      <Button variant="contained" onClick={onRequestComplete}>
        <FormattedMessage id="global.Close" />
      </Button>
    </DialogActions>
  </Dialog>
)
