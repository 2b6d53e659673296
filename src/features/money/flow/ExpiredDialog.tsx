import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

/** Says that the confirmation came too late, so no money has moved. */
export const ExpiredDialog = ({
  open,
  onClose,
}: {
  readonly open: boolean
  readonly onClose: () => void
}) => (
  <MessageDialog
    open={open}
    onBack={onClose}
    titleId="global.Transaction Expired"
    text={<FormattedMessage id="global.Transaction_Expired_Body" />}
    actions={
      <Button autoFocus onClick={onClose}>
        <FormattedMessage id="global.OK" />
      </Button>
    }
  />
)
