import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { ChatIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { Spinner } from '../../../ui/controls/Spinner'
import { useIsLate } from '../../../ui/pages/useIsLate'

/** Stands where conversations will appear. Whoever carries them may be out of reach; the chat goes on trying. */
export const ChatLoading = () =>
  useIsLate(true) ? (
    <MessagePanel icon={<ChatIcon />} actions={<Spinner />}>
      <FormattedMessage id="Chat_Unreachable" />
    </MessagePanel>
  ) : (
    <CenteredSpinner />
  )
