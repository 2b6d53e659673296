import DialogContent from '@mui/material/DialogContent'
import DialogTitle from '@mui/material/DialogTitle'
import { useId } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Dialog } from '../../../ui/controls/Dialog'
import { DialogFormActions } from '../../../ui/forms/DialogFormActions'
import { Form } from '../../../ui/forms/Form'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { CurrentPasswordField } from './CurrentPasswordField'
import { validatePassword } from './validatePassword'

interface Props {
  readonly onClose: () => void
  readonly submit: (password: string, requestID: string) => Promise<FormOutcome>
}

/**
 * Asks for the current password before the user changes how to sign in. Another person may have found the wallet open.
 */
export function PasswordDialog({ onClose, submit }: Props) {
  const titleId = useId()
  const form = useForm({
    name: 'current-password',
    values: { password: '' },
    validate: validatePassword,
    submit: ({ password }, requestID) => submit(password, requestID),
  })
  return (
    <Dialog open onBack={onClose} aria-labelledby={titleId}>
      <DialogTitle id={titleId}>
        <FormattedMessage id="Password_Authentication_Required" />
      </DialogTitle>
      <DialogContent>
        <Form form={form} actions={<DialogFormActions onCancel={onClose} />}>
          <CurrentPasswordField {...form.field('password')} />
        </Form>
      </DialogContent>
    </Dialog>
  )
}
