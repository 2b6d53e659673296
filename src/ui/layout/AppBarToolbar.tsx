import Toolbar from '@mui/material/Toolbar'
import type { ReactNode } from 'react'
import { placeWidth, taskWidth } from './theme'

interface Props {
  readonly children: ReactNode
  readonly isPlace?: boolean
}

/** The row of an app bar. On a wide screen it is as wide as the column of the page below. */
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
      // Keeps a title of two lines away from the edges.
      '& h1': { py: 0.75 },
      gap: 1,
      // With large text, the title may leave no room for the action. Then the action moves below.
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      // The Back button stays at the start of the line, even if it is alone above the title.
      '&& > :not(* + *)': { mr: 'auto' },
    }}
  >
    {children}
  </Toolbar>
)
