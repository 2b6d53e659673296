import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { sheetRadius } from './theme'

/** A sheet with the lines of a receipt or of a thing's details. */
export const RowsContainer = ({ children, id }: { readonly children: ReactNode; readonly id?: string }) => (
  <Box
    id={id}
    sx={{
      overflow: 'hidden',
      px: 2.5,
      py: 2,
      mb: 1.5,
      borderRadius: sheetRadius,
      bgcolor: 'background.paper',
    }}
  >
    {children}
  </Box>
)
