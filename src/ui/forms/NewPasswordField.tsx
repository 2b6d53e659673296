import { newPassword } from '../../../contract/inputLimits'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { PasswordField } from './PasswordField'
import type { Label } from './TextField'
import type { FieldProps } from './useForm'

const { longest, shortest } = newPassword

/** Shows the rules for a password before one is refused. */
export const NewPasswordField = (props: FieldProps & { readonly label?: Label }) => (
  <PasswordField
    {...props}
    isNew
    helperText={<FormattedMessage id="New_Password_Rule" values={{ longest, shortest }} />}
  />
)
