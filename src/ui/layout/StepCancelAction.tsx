import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'
import { useCanCancel } from '../pages/VisitContext'

interface Props {
  readonly onClick: () => void
  readonly labelId?: MessageId | undefined
}

/** The button that leaves a flow from any of its steps. */
export const StepCancelAction = ({ labelId = 'global.Cancel', ...props }: Props) => (
  <Button {...props} disabled={!useCanCancel()} sx={{ mr: -2 }}>
    <FormattedMessage id={labelId} />
  </Button>
)
