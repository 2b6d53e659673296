import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { MessagePanel } from '../../ui/controls/MessagePanel'

/** Partners may take minutes to answer. The step shows nothing else meanwhile; its button tells that work is under way. */
export const PartnerNotice = () => (
  <MessagePanel>
    <FormattedMessage id="global.This transaction is interacting with a third party" />
    <Typography color="textSecondary">
      <FormattedMessage id="global.Processing may take several minutes" />
    </Typography>
  </MessagePanel>
)
