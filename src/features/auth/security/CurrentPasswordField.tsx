import Box from '@mui/material/Box'
import { PasswordField } from '../../../ui/forms/PasswordField'
import type { FieldProps } from '../../../ui/forms/useForm'
import { ForgottenPassword } from '../forgotPassword/ForgottenPassword'

/** Proves that the change is made by the owner, and not by another person who has found the wallet open. */
export const CurrentPasswordField = (props: FieldProps) => (
  <>
    <PasswordField {...props} label="global.Current_Password" />
    <Box sx={{ mb: 2 }}>
      <ForgottenPassword />
    </Box>
  </>
)
