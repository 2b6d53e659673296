import Box from '@mui/material/Box'
import { Spinner } from './Spinner'

/** Replaces a form's submit buttons while its request is running. */
export const FormSubmittingSpinner = () => (
  <Box sx={{ display: 'flex', justifyContent: 'center', mt: 4.5 }}>
    <Spinner />
  </Box>
)
