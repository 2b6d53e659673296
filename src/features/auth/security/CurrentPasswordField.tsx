import Box from '@mui/material/Box'
import { PasswordField } from '../../../ui/forms/PasswordField'
import type { FieldProps } from '../../../ui/forms/useForm'
import { ForgottenPassword } from '../forgotPassword/ForgottenPassword'

/** Proves that it is the owner who changes something, not a stranger before an open wallet. */
export const CurrentPasswordField = (props: FieldProps) => (
  <>
    <PasswordField {...props} label="global.Current_Password" />
    <Box sx={{ mb: 2 }}>
      <ForgottenPassword />
    </Box>
  </>
)
