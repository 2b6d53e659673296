import Typography from '@mui/material/Typography'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { MessagePanel } from '../../ui/controls/MessagePanel'

/**
 * A partner may take minutes to answer. Until then the step shows only this text, and its button shows that the call is
 * under way.
 */
export const PartnerNotice = () => (
  <MessagePanel>
    <FormattedMessage id="global.This transaction is interacting with a third party" />
    <Typography color="textSecondary">
      <FormattedMessage id="global.Processing may take several minutes" />
    </Typography>
  </MessagePanel>
)
