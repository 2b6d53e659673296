import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

interface Props {
  /** An icon. */
  readonly children: ReactNode
  readonly isFilled?: boolean
}

/** An icon in the place of a row's picture. */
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
