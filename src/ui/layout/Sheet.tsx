import Box from '@mui/material/Box'
import type { SystemStyleObject } from '@mui/system'
import type { ReactNode } from 'react'
import { behindCamera } from './besideCamera'
import { narrowScreen, sheetRadius, taskWidth, wideScreen } from './theme'

interface Props {
  readonly children: ReactNode
  /** The sheet is in a column, which may not reach the edges of the screen. */
  readonly isInColumn?: boolean
  readonly wideStyle?: SystemStyleObject
}

/** A white area from edge to edge, down to the bottom of the screen. On a wide screen there is space around it. */
export const Sheet = ({ children, isInColumn = false, wideStyle }: Props) => (
  <Box
    sx={{
      position: 'relative',
      flexGrow: 1,
      minWidth: 0,
      pt: 2,
      pb: 3,
      borderRadius: `${sheetRadius} ${sheetRadius} 0 0`,
      color: 'text.primary',
      bgcolor: 'background.paper',
      [narrowScreen]: isInColumn ? {} : behindCamera,
      [wideScreen]: { px: 1, borderRadius: sheetRadius, ...wideStyle },
    }}
  >
    {children}
  </Box>
)

/** For a page that is only a list. */
export const PageSheet = ({ children }: Pick<Props, 'children'>) => (
  <Sheet wideStyle={{ flexGrow: 0, width: '100%', maxWidth: taskWidth, mx: 'auto', mb: 4 }}>{children}</Sheet>
)
