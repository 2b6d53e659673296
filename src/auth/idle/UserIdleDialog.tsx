/*
 * Shows the warning that UserIdle feeds with the seconds left. It keeps no timer and no state: the
 * count and its end both reach it through the one prop, where null means closed.
 */
import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogContentText from '@mui/material/DialogContentText'
import DialogTitle from '@mui/material/DialogTitle'
import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { Dialog } from '../../ui/controls/Dialog'

/** Counts down. Its button does nothing: every touch of the page ends the warning. */
export default function UserIdleDialog({ secondsLeft }: { readonly secondsLeft: number | null }) {
  // The dialog asks for null but the number asks for truth, so at 0 the dialog is still open while
  // the number is hidden. Hiding by visibility keeps its space, and nothing jumps at the last
  // second.
  return (
    <Dialog open={secondsLeft !== null} aria-labelledby="idle-title" aria-describedby="idle-text">
      <DialogTitle id="idle-title">
        <FormattedMessage id="global.Are you still there?" />
      </DialogTitle>
      <DialogContent>
        <DialogContentText id="idle-text">
          <FormattedMessage id="global.We noticed that you have been inactive for a while. For your safety, you will be signed out in:" />
        </DialogContentText>
        <Typography
          role="timer"
          variant="h3"
          sx={{ mt: 2, fontVariantNumeric: 'tabular-nums', visibility: secondsLeft ? 'visible' : 'hidden' }}
        >
          <FormattedMessage id="global.{time} Seconds" values={{ time: secondsLeft ?? 0 }} />
        </Typography>
      </DialogContent>
      <DialogActions>
        <Button autoFocus fullWidth size="large" variant="contained">
          <FormattedMessage id="global.I'm Here" />
        </Button>
      </DialogActions>
    </Dialog>
  )
}
