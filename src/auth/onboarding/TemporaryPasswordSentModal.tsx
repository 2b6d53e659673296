/*
 * Shows a notice with one fixed text and one that depends on the edition, which it reads from the
 * metadata context. The parent holds the open state and decides what follows the button.
 */
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import { useContext } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { Dialog } from '../../ui/controls/Dialog'

interface Props {
  readonly open: boolean
  /**
   * The dialog doesn't close itself: the parent has to set open to false or move on to another
   * screen.
   */
  readonly onClickGotIt: () => void
}

/** Tells where the temporary password is. It has one way on and no other out. */
export function TemporaryPasswordSentModal({ onClickGotIt, open }: Props) {
  const { appId } = useContext(MetadataContext)
  // Only Casevault has a note of its own. Any other app id, a newly added one too, gets the text
  // that speaks of the employer.
  const noteId =
    appId === APP_ID_CASEVAULT ? 'Temporary_Password_Sent_Note' : 'Temporary_Password_Employer_Sent_Note'
  // The title's id is fixed, so only one of these dialogs should be on the page at a time.
  return (
    <Dialog open={open} aria-labelledby="temporary-password">
      <DialogTitle id="temporary-password">
        <FormattedMessage id="global.Temporary_Password" />
      </DialogTitle>
      <DialogContent>
        <DialogContentText color="textPrimary" gutterBottom>
          <FormattedMessage id="Temporary_Password_Sent_Body_Message" />
        </DialogContentText>
        <DialogContentText>
          <FormattedMessage id={noteId} />
        </DialogContentText>
      </DialogContent>
      <DialogActions>
        <Button autoFocus onClick={onClickGotIt} variant="contained">
          <FormattedMessage id="Got_It" />
        </Button>
      </DialogActions>
    </Dialog>
  )
}
