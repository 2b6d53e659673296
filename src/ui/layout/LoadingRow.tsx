import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

/** A grey placeholder for a row that is loading. If there are several, only the first one needs a text. */
export const LoadingRow = ({ children }: { readonly children?: ReactNode }) => (
  <Box sx={{ ...comingStyle, display: 'flex', gap: 2, px: 2.5, py: 1.5, color: 'text.secondary' }}>
    <Box sx={{ width: 44, height: 44, borderRadius: '50%', bgcolor: 'divider' }} />
    <Box sx={{ flex: 1 }}>
      {children ?? <Box sx={{ width: '40%', height: 12, my: 0.75, borderRadius: 1, bgcolor: 'divider' }} />}
      <Box sx={{ width: '70%', height: 12, mt: 0.5, borderRadius: 1, bgcolor: 'divider' }} />
    </Box>
  </Box>
)

/** For placeholders: they appear after 300 ms, so a quick answer shows none. */
export const comingStyle = { transition: 'opacity 0s 300ms', '@starting-style': { opacity: 0 } }
