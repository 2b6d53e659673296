import Box from '@mui/material/Box'
import type { ReactNode } from 'react'

/** The lines of a receipt or of a thing's details. */
export const RowsContainer = ({ children, id }: { readonly children: ReactNode; readonly id?: string }) => (
  <Box id={id} sx={{ py: 1 }}>
    {children}
  </Box>
)
