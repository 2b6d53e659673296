import Toolbar from '@mui/material/Toolbar'
import type { ReactNode } from 'react'
import { taskWidth } from './theme'

/** The row of an app bar; on a wide screen it keeps to the column of the page below. */
export const AppBarToolbar = ({ children }: { readonly children: ReactNode }) => (
  <Toolbar
    disableGutters
    sx={{ width: '100%', maxWidth: taskWidth, minHeight: 64, mx: 'auto', px: 2.5, gap: 1 }}
  >
    {children}
  </Toolbar>
)
