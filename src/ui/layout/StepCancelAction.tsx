import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'

/** Leaves a flow from any of its steps. */
export const StepCancelAction = (props: { readonly onClick: () => void; readonly disabled?: boolean }) => (
  <Button {...props} sx={{ mr: -2 }}>
    <FormattedMessage id="global.Cancel" />
  </Button>
)
