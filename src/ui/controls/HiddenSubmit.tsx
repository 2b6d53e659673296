import Box from '@mui/material/Box'

/**
 * Lets the Enter key submit a form whose visible submit button stands outside it. The button has no size but is
 * drawn, because Safari passes over one that is not.
 */
export const HiddenSubmit = () => (
  <Box aria-hidden sx={{ width: 0, height: 0, overflow: 'hidden' }}>
    <button type="submit" tabIndex={-1} />
  </Box>
)
