import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { MessagePanel } from '../ui/controls/MessagePanel'
import { Spinner } from '../ui/controls/Spinner'

/** Partners may take minutes to answer. Meanwhile nothing else is on the screen that could be pressed. */
export const PartnerNotice = () => (
  <MessagePanel actions={<Spinner />}>
    <FormattedMessage id="global.This transaction is interacting with a third party" />
    <Typography color="textSecondary">
      <FormattedMessage id="global.Processing may take several minutes" />
    </Typography>
  </MessagePanel>
)
