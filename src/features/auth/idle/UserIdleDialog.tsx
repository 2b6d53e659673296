import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

/** Shows the seconds that are left. The button has no handler, because every touch of the page ends the warning. */
export default function UserIdleDialog({ secondsLeft }: { readonly secondsLeft: number | null }) {
  return (
    <MessageDialog
      open={secondsLeft !== null}
      onBack={null}
      titleId="global.Are you still there?"
      text={
        <>
          <FormattedMessage id="global.We noticed that you have been inactive for a while. For your safety, you will be signed out in:" />
          <Typography
            color="textPrimary"
            role="timer"
            variant="h3"
            sx={{ mt: 2, fontVariantNumeric: 'tabular-nums', visibility: secondsLeft ? 'visible' : 'hidden' }}
          >
            <FormattedMessage id="global.{time} Seconds" values={{ time: secondsLeft ?? 0 }} />
          </Typography>
        </>
      }
      actions={
        <Button autoFocus fullWidth size="large" variant="contained">
          <FormattedMessage id="global.I'm Here" />
        </Button>
      }
    />
  )
}
