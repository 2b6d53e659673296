import type { MessageId } from '../../../../contract/MessageId'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { ErrorIcon } from '../../../ui/controls/icons'
import { MessagePanel } from '../../../ui/controls/MessagePanel'

interface Props {
  /** What went wrong, or all lines of the message. */
  readonly messageId: MessageId | readonly MessageId[]
  readonly fileType: string
  readonly onRetry: () => void
}

/** Shown instead of the download button. */
export function StatementErrorPanel({ fileType, messageId, onRetry }: Props) {
  const lines: readonly MessageId[] =
    typeof messageId === 'string' ? [messageId, 'global.Document_could_not_be_loaded'] : messageId
  return (
    <MessagePanel
      icon={<ErrorIcon />}
      actions={
        <Button autoFocus variant="contained" onClick={onRetry}>
          <FormattedMessage id="global.Retry" />
        </Button>
      }
    >
      <div role="alert">
        {lines.map((id) => (
          <div key={id}>
            <FormattedMessage id={id} values={{ fileType }} />
          </div>
        ))}
      </div>
    </MessagePanel>
  )
}
