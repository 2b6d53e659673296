import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'

const notch = {
  content: '""',
  position: 'absolute',
  top: -11,
  width: 24,
  height: 24,
  borderRadius: '50%',
  bgcolor: 'background.default',
}

interface Props {
  /** Draws the line like the edge of a torn-off receipt. */
  readonly isTorn?: boolean
}

export const DividerRow = ({ isTorn }: Props) =>
  isTorn ? (
    <Box
      role="separator"
      sx={{
        position: 'relative',
        mx: -2.5,
        my: 2.5,
        borderTop: '2px dashed #C9D1D9',
        '@media print': { mx: 0, my: 1.5 },
        '&::before': { ...notch, left: -12 },
        '&::after': { ...notch, right: -12 },
      }}
    />
  ) : (
    <Divider sx={{ my: 1.25 }} />
  )
