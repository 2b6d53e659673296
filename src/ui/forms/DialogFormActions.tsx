import DialogActions from '@mui/material/DialogActions'
import type { MessageId } from '../../../contract/MessageId'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../controls/Button'

interface Props {
  readonly form: { readonly isSubmitting: boolean }
  readonly onCancel: () => void
  readonly cancelMessageId?: MessageId
}

/** The buttons under a form in a dialog, as its `actions`. */
export const DialogFormActions = ({ cancelMessageId = 'global.Cancel', form, onCancel }: Props) => (
  <DialogActions sx={{ p: 0 }}>
    <Button disabled={form.isSubmitting} onClick={onCancel}>
      <FormattedMessage id={cancelMessageId} />
    </Button>
    <Button type="submit" variant="contained" loading={form.isSubmitting}>
      <FormattedMessage id="global.Submit" />
    </Button>
  </DialogActions>
)
