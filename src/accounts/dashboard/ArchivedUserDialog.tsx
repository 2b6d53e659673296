/*
 * Shows a closed account's user the seconds left before sign-out. The dialog only mirrors
 * `closedAccountCountdown`, which keeps the time and requests the sign-out itself.
 */
import Typography from '@mui/material/Typography'
import { useContext, useEffect, useState } from 'react'
import { EventsContext, MetadataContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { closedAccountCountdown } from './closedAccountCountdown'

/** Tells the user of a closed account, who is then signed out. */
export default function ArchivedUserDialog() {
  const events = useContext(EventsContext)
  const { SUPPORT_EMAIL: supportEmail } = useContext(MetadataContext).appSettings
  // Null until the effect has subscribed, so the first render has no countdown line; 0 closes the
  // dialog.
  const [secondsLeft, setSecondsLeft] = useState<number | null>(null)
  useEffect(() => {
    const subscription = closedAccountCountdown(events).subscribe(setSecondsLeft)
    // Ends only this dialog's listening. The shared clock goes on, so a dialog mounted again
    // continues at the current second instead of at 15.
    return () => subscription.unsubscribe()
  }, [events])

  return (
    <MessageDialog
      open={secondsLeft !== 0}
      titleId="global.User_Archived_Dialog_Title"
      text={<FormattedMessage id="global.User_Archived_Dialog_Body" values={{ supportEmail }} />}
    >
      {secondsLeft !== null && (
        <Typography sx={{ mt: 2 }}>
          <strong>
            <FormattedMessage id="global.Signing_Out_In" />
          </strong>
          {'\u00A0'}
          <FormattedMessage id="global.{time} Seconds" values={{ time: secondsLeft }} />
        </Typography>
      )}
    </MessageDialog>
  )
}
