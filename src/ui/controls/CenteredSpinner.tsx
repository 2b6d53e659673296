import Box from '@mui/material/Box'
import { Spinner } from './Spinner'

/** Stands where a screen's content will appear. */
export const CenteredSpinner = () => (
  <Box sx={{ display: 'flex', justifyContent: 'center', width: '100%', pt: 6 }}>
    <Spinner color="inherit" />
  </Box>
)
