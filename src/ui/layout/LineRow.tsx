import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'

interface Props {
  readonly id?: string
  readonly left: ReactNode
  /** Without it the left side has the whole width. */
  readonly right?: ReactNode
  /** The line that the eye should find, such as a total. */
  readonly isMain?: boolean
  readonly sx?: SxProps<Theme>
}

/** One line of a receipt: what it is on the left, its value on the right. */
export const LineRow = ({ id, isMain, left, right, sx }: Props) => (
  <Box
    id={id}
    sx={[
      { display: 'flex', alignItems: 'baseline', gap: 2, py: 1, typography: isMain ? 'subtitle1' : 'body1' },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    <Box sx={{ flex: 1, minWidth: 0, color: right && !isMain ? 'text.secondary' : 'text.primary' }}>
      {left}
    </Box>
    {right && <Box sx={{ maxWidth: '62%', textAlign: 'right', fontWeight: isMain ? 700 : 500 }}>{right}</Box>}
  </Box>
)
