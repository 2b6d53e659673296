import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { notchTopPadding } from './notchTopPadding'

/** A page without app bar on the edition's own colour: the start, the lock screens. */
export const PageFullscreenSplash = ({ children }: { readonly children: ReactNode }) => (
  <Box
    sx={{
      display: 'flex',
      flexDirection: 'column',
      minHeight: 'calc(100dvh - var(--keyboard-height, 0px))',
      pt: notchTopPadding,
      pb: 'env(safe-area-inset-bottom, 0px)',
      color: 'primary.contrastText',
      bgcolor: 'primary.main',
    }}
  >
    {children}
  </Box>
)
