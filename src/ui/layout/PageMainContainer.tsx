import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'

interface Props {
  readonly children: ReactNode
  readonly sx?: SxProps<Theme>
}

/** The column that holds a page's content: full width on a phone, a readable measure on a desk. */
export const PageMainContainer = ({ children, sx }: Props) => (
  <Box
    sx={[
      { width: '100%', maxWidth: 600, mx: 'auto', px: { xs: 2, sm: 3 }, pt: 2, pb: 4 },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    {children}
  </Box>
)
