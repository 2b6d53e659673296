import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { sheetRadius, wideScreen } from './theme'

interface Props {
  readonly children: ReactNode
  readonly sx?: SxProps<Theme>
}

/** White, from edge to edge and down to the foot of the screen; on a desk it lies free. Lists stand on it. */
export const Sheet = ({ children, sx }: Props) => (
  <Box
    sx={[
      {
        position: 'relative',
        flexGrow: 1,
        minWidth: 0,
        pt: 2,
        pb: 3,
        borderRadius: `${sheetRadius} ${sheetRadius} 0 0`,
        color: 'text.primary',
        bgcolor: 'background.paper',
        [wideScreen]: { px: 1, borderRadius: sheetRadius },
      },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    {children}
  </Box>
)
