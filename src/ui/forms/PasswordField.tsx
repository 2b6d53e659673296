import type { ReactNode } from 'react'
import { newPassword } from '../../../contract/inputLimits'
import type { Label } from './TextField'
import { TextField } from './TextField'
import type { FieldProps } from './useForm'

interface Props extends FieldProps {
  readonly label?: Label
  readonly helperText?: ReactNode
  /** Makes the browser suggest a strong new password, instead of filling in the old one. */
  readonly isNew?: boolean
}

/** Without these rules, Safari and password managers suggest passwords of 20 letters. */
const rulesForSuggestions = `minlength: ${newPassword.shortest}; maxlength: ${newPassword.longest}; required: digit; allowed: upper, lower, [-]`

export const PasswordField = ({ isNew = false, label = 'global.Password', ...props }: Props) => (
  <TextField
    {...props}
    label={label}
    type="password"
    autoComplete={isNew ? 'new-password' : 'current-password'}
    passwordRules={isNew ? rulesForSuggestions : undefined}
  />
)
