import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { ChatIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'
import { Spinner } from '../../../ui/controls/Spinner'
import { useIsLate } from '../../../ui/pages/useIsLate'

/** Shown until the conversations are loaded. The chat's service may be out of reach, and the chat keeps trying. */
export const ChatLoading = () =>
  useIsLate(true) ? (
    <MessagePanel icon={<ChatIcon />} actions={<Spinner />}>
      <FormattedMessage id="Chat_Unreachable" />
    </MessagePanel>
  ) : (
    <CenteredSpinner />
  )
