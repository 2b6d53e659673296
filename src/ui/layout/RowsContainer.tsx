import Card from '@mui/material/Card'
import type { ReactNode } from 'react'

/** A sheet with the rows of a receipt or with other details. */
export const RowsContainer = ({ children, id }: { readonly children: ReactNode; readonly id?: string }) => (
  <Card id={id} sx={{ px: 2.5, py: 2, mb: 1.5, '@media print': { p: 0, overflow: 'visible' } }}>
    {children}
  </Card>
)
