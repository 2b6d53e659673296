import DialogActions from '@mui/material/DialogActions'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'
import { CancelButton } from '../controls/CancelButton'
import { useSubmitting } from '../pages/VisitContext'

interface Props {
  readonly onCancel: () => void
  readonly cancelMessageId?: MessageId
}

/** The buttons of a form in a dialog. Pass them to the form as `actions`. */
export const DialogFormActions = ({ cancelMessageId = 'global.Cancel', onCancel }: Props) => (
  <DialogActions sx={{ p: 0 }}>
    <CancelButton onClick={onCancel}>
      <FormattedMessage id={cancelMessageId} />
    </CancelButton>
    <Button type="submit" variant="contained" loading={useSubmitting()}>
      <FormattedMessage id="global.Submit" />
    </Button>
  </DialogActions>
)
