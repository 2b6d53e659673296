import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

interface Props {
  readonly children: ReactNode
  readonly isFilled?: boolean
}

/** Shows an icon where other rows have a picture. */
export const IconDisc = ({ children, isFilled = false }: Props) => (
  <Box
    sx={{
      display: 'grid',
      flexShrink: 0,
      placeItems: 'center',
      width: 44,
      height: 44,
      borderRadius: '50%',
      color: isFilled ? 'primary.contrastText' : 'primary.main',
      bgcolor: isFilled ? 'primary.main' : 'primary.secondary',
    }}
  >
    {children}
  </Box>
)
