import type { ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from './Button'
import { MessagePanel } from './MessagePanel'

interface Props {
  readonly errorText?: ReactNode
  readonly icon?: ReactNode
  readonly isResult?: boolean
  /** Usually a `FormattedMessage`. */
  readonly messageBody: ReactNode
  /** The safer answer, on the left. */
  readonly labelId1?: MessageId
  readonly onClick1: () => void
  readonly labelId2?: MessageId
  readonly onClick2: () => void
}

export const MessageWithTwoButtons = (props: Props) => (
  <MessagePanel
    actions={
      <>
        <Button onClick={props.onClick1} variant="outlined">
          <FormattedMessage id={props.labelId1 ?? 'Deny'} />
        </Button>
        <Button onClick={props.onClick2} variant="contained">
          <FormattedMessage id={props.labelId2 ?? 'Allow'} />
        </Button>
      </>
    }
    errorText={props.errorText}
    icon={props.icon}
    isResult={props.isResult}
  >
    {props.messageBody}
  </MessagePanel>
)
