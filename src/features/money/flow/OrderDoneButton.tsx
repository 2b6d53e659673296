import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { useCanLeave } from '../../../ui/pages/VisitContext'

/** Leaves the flow. Disabled while the transaction is being cancelled. */
export const OrderDoneButton = () => (
  <Button id="done" variant="contained" disabled={!useCanLeave()} onClick={useLeaveFlow()}>
    <FormattedMessage id="global.Done" />
  </Button>
)
