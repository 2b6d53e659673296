import Toolbar from '@mui/material/Toolbar'
import type { ReactNode } from 'react'

/** The row of an app bar; on a wide screen it keeps to the column of the page below. */
export const AppBarToolbar = ({ children }: { readonly children: ReactNode }) => (
  <Toolbar sx={{ width: '100%', maxWidth: 600, mx: 'auto', gap: 1 }}>{children}</Toolbar>
)
