import Toolbar from '@mui/material/Toolbar'
import type { ReactNode } from 'react'
import { placeWidth, taskWidth } from './theme'

interface Props {
  readonly children: ReactNode
  readonly isPlace?: boolean
}

/** The row of an app bar; on a wide screen it keeps to the column of the page below. */
export const AppBarToolbar = ({ children, isPlace }: Props) => (
  <Toolbar
    disableGutters
    sx={{
      width: '100%',
      maxWidth: isPlace ? placeWidth : taskWidth,
      minHeight: 64,
      mx: 'auto',
      px: 2.5,
      py: 0.75,
      // A title of two lines keeps off the edges.
      '& h1': { py: 0.75 },
      gap: 1,
      // In large text the action goes below a title whose words leave it no room.
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      // The way back stays at the start, even alone above the title.
      '&& > :not(* + *)': { mr: 'auto' },
    }}
  >
    {children}
  </Toolbar>
)
