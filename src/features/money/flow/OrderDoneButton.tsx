import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { useLeaveFlow } from '../../../ui/pages/flow/FlowContext'
import { useCanLeave } from '../../../ui/pages/VisitContext'

/** Leaves a flow that has nothing more to ask, but not while what stands there is being cancelled. */
export const OrderDoneButton = () => (
  <Button variant="contained" disabled={!useCanLeave()} onClick={useLeaveFlow()}>
    <FormattedMessage id="global.Done" />
  </Button>
)
