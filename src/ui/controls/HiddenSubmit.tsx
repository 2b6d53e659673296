import Box from '@mui/material/Box'

/**
 * Lets the Enter key submit a form whose visible submit button is outside the form. The button has no size but is
 * rendered, because Safari ignores a hidden one.
 */
export const HiddenSubmit = () => (
  <Box aria-hidden sx={{ width: 0, height: 0, overflow: 'hidden' }}>
    <button type="submit" tabIndex={-1} />
  </Box>
)
