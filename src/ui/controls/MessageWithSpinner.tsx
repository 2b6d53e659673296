import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { MessagePanel } from './MessagePanel'
import { Spinner } from './Spinner'

export const MessageWithSpinner = ({ messageId }: { readonly messageId: MessageId }) => (
  <MessagePanel actions={<Spinner />}>
    <FormattedMessage id={messageId} />
  </MessagePanel>
)
