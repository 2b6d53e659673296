import type { ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { MessageValues } from '../../locale/messages/Messages'
import { Button } from './Button'
import { MessagePanel } from './MessagePanel'

interface Props {
  readonly errorText?: ReactNode
  readonly icon?: ReactNode
  readonly isResult?: boolean
  readonly labelId?: MessageId
  readonly messageId: MessageId
  readonly messageValues?: MessageValues<ReactNode>
  readonly onClick: () => void
}

export const MessageWithButton = (props: Props) => (
  <MessagePanel
    actions={
      <Button onClick={props.onClick} variant="contained">
        <FormattedMessage id={props.labelId ?? 'global.Done'} />
      </Button>
    }
    errorText={props.errorText}
    icon={props.icon}
    isResult={props.isResult}
  >
    <FormattedMessage id={props.messageId} values={props.messageValues} />
  </MessagePanel>
)
