import DialogActions from '@mui/material/DialogActions'
import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { Dialog } from '../../ui/controls/Dialog'

export const FatalErrorDialog = () => (
  <Dialog open aria-labelledby="fatal-error">
    <DialogTitle id="fatal-error">
      <FormattedMessage id="global.Uh oh" />
    </DialogTitle>
    <DialogContent>
      <FormattedMessage id="global.Sorry, it looks like something went wrong. Please reload the app." />
    </DialogContent>
    <DialogActions>
      <Button autoFocus variant="contained" onClick={() => location.reload()}>
        <FormattedMessage id="global.Reload" />
      </Button>
    </DialogActions>
  </Dialog>
)
