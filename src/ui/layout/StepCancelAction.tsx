import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'

/** Leaves a flow from any of its steps. */
export const StepCancelAction = ({ onClick }: { readonly onClick: () => void }) => (
  <Button onClick={onClick} sx={{ mr: -2 }}>
    <FormattedMessage id="global.Cancel" />
  </Button>
)
