import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { DonePanel } from '../../../ui/controls/DonePanel'

export const AlreadyVerified = () => (
  <DonePanel>
    <FormattedMessage id="global.Your email address has already been verified" />
  </DonePanel>
)
