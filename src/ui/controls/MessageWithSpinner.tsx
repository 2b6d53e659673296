import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { MessagePanel } from './MessagePanel'
import { Spinner } from './Spinner'

export const MessageWithSpinner = ({ messageId }: { readonly messageId: string }) => (
  <MessagePanel actions={<Spinner />}>
    <FormattedMessage id={messageId} />
  </MessagePanel>
)
