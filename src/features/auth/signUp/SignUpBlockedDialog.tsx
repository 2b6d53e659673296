import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { MessageDialog } from '../../../ui/controls/MessageDialog'

interface Props {
  readonly open: boolean
  readonly onRequestComplete: () => void
}

/** There already is an account with this name and birthday. Only support can tell the two people apart. */
export const SignUpBlockedDialog = ({ onRequestComplete, open }: Props) => (
  <MessageDialog
    open={open}
    onBack={onRequestComplete}
    titleId="Blocked_Sign_Up_Name_DOB_Dialog_Title"
    text={<FormattedMessage id="Blocked_Sign_Up_Name_DOB_Dialog_Text" />}
    actions={
      <Button variant="contained" onClick={onRequestComplete}>
        <FormattedMessage id="global.Close" />
      </Button>
    }
  />
)
