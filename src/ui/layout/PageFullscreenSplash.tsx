import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { LogoPiece } from '../../locale/editions/LogoPiece'
import { behindCamera } from './besideCamera'
import { notchTopPadding } from './notchTopPadding'
import { onColour } from './onColour'

/** A page without an app bar, on the edition's colour, such as a lock screen. */
export const PageFullscreenSplash = ({ children }: { readonly children: ReactNode }) => (
  <Box
    sx={{
      ...onColour,
      ...behindCamera,
      position: 'relative',
      zIndex: 0,
      display: 'flex',
      flexDirection: 'column',
      overflow: 'hidden',
      minHeight: 'calc(100dvh - var(--keyboard-height, 0px))',
      pt: notchTopPadding,
      pb: 'env(safe-area-inset-bottom, 0px)',
      bgcolor: 'primary.main',
    }}
  >
    <LogoPiece sx={{ zIndex: -1, top: '30%', right: -60, width: 'min(400px, 85%)' }} />
    {children}
  </Box>
)
