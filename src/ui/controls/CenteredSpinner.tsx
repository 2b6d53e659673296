import Box from '@mui/material/Box'
import { Spinner } from './Spinner'

/** Shown in place of a screen's content until that is loaded. */
export const CenteredSpinner = () => (
  <Box sx={{ display: 'flex', justifyContent: 'center', width: '100%', pt: 6 }}>
    <Spinner color="inherit" />
  </Box>
)
