import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import Typography from '@mui/material/Typography'
import { useContext, useEffect, useId, useState } from 'react'
import { EventsContext, MetadataContext } from '../../app/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Dialog } from '../../ui/controls/Dialog'
import { closedAccountCountdown } from './closedAccountCountdown'

/** Tells the user of a closed account, who is then signed out. */
export function ArchivedUserDialog() {
  const events = useContext(EventsContext)
  const { SUPPORT_EMAIL: supportEmail } = useContext(MetadataContext).appSettings
  const [secondsLeft, setSecondsLeft] = useState<number | null>(null)
  const titleId = useId()
  useEffect(() => {
    const subscription = closedAccountCountdown(events).subscribe(setSecondsLeft)
    return () => subscription.unsubscribe()
  }, [events])

  return (
    <Dialog open={secondsLeft !== 0} aria-labelledby={titleId}>
      <DialogTitle id={titleId}>
        <FormattedMessage id="global.User_Archived_Dialog_Title" />
      </DialogTitle>
      <DialogContent>
        <Typography sx={{ mb: 2 }}>
          <FormattedMessage id="global.User_Archived_Dialog_Body" values={{ supportEmail }} />
        </Typography>
        {secondsLeft !== null && (
          <Typography>
            <strong>
              <FormattedMessage id="global.Signing_Out_In" />
            </strong>
            {'\u00A0'}
            <FormattedMessage id="global.{time} Seconds" values={{ time: secondsLeft }} />
          </Typography>
        )}
      </DialogContent>
    </Dialog>
  )
}
