import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { ErrorText } from './ErrorText'
import { MessagePanel } from './MessagePanel'

export const CenteredErrorMessage = ({ errorId }: { readonly errorId: MessageId }) => (
  <MessagePanel>
    <ErrorText variant="body1">
      <FormattedMessage id={errorId} />
    </ErrorText>
  </MessagePanel>
)
