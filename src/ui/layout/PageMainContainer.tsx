import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { taskWidth } from './theme'

interface Props {
  readonly children: ReactNode
  readonly sx?: SxProps<Theme>
}

/** The column with a page's content. It fills a phone's screen, and has a readable width on larger ones. */
export const PageMainContainer = ({ children, sx }: Props) => (
  <Box
    sx={[
      {
        width: '100%',
        maxWidth: taskWidth,
        mx: 'auto',
        px: 2.5,
        pt: 1.5,
        pb: 4,
        '@media print': { maxWidth: 'none', p: 0 },
      },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    {children}
  </Box>
)
