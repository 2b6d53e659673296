import Box from '@mui/material/Box'
import { Spinner } from './Spinner'

/** Takes the place of a form's submit buttons while its request is under way. */
export const FormSubmittingSpinner = () => (
  <Box sx={{ display: 'flex', justifyContent: 'center', mt: 4.5 }}>
    <Spinner />
  </Box>
)
