import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { MessageDialog } from '../../ui/controls/MessageDialog'

interface Props {
  readonly open: boolean
  readonly titleId: MessageId
  readonly textId: MessageId
  readonly confirmId: MessageId
  readonly onConfirm: () => void
  readonly onDisable: () => void
}

/** A question about notifications. It stays open until the user answers. */
export const PushDialog = ({ confirmId, onConfirm, onDisable, open, textId, titleId }: Props) => (
  <MessageDialog
    open={open}
    onBack={onDisable}
    titleId={titleId}
    text={<FormattedMessage id={textId} />}
    actions={
      <>
        <Button onClick={onDisable}>
          <FormattedMessage id="global.Disable" />
        </Button>
        <Button autoFocus onClick={onConfirm} variant="contained">
          <FormattedMessage id={confirmId} />
        </Button>
      </>
    }
  />
)
