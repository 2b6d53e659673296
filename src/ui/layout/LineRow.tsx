import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ReactNode } from 'react'

interface Props {
  readonly id?: string
  readonly left: ReactNode
  /** If missing, the left side gets the whole width. */
  readonly right?: ReactNode
  /** Emphasizes an important line, such as a total. */
  readonly isMain?: boolean
  readonly sx?: SxProps<Theme>
}

/**
 * One fact: its name on the left, its value on the right. A long value may take several lines. If the name leaves no
 * room for it, the value moves below.
 */
export const LineRow = ({ id, isMain, left, right, sx }: Props) => (
  <Box
    id={id}
    sx={[
      {
        display: 'flex',
        flexWrap: 'wrap',
        alignItems: 'baseline',
        columnGap: 2,
        py: 0.75,
        '@media print': { py: 0.25 },
      },
      ...(Array.isArray(sx) ? sx : [sx]),
    ]}
  >
    <Box
      sx={{
        minWidth: 0,
        color: right !== undefined && !isMain ? 'text.secondary' : 'text.primary',
        fontWeight: isMain ? 800 : 500,
      }}
    >
      {left}
    </Box>
    {right !== undefined && (
      <Box
        sx={{
          flex: '1 1 20%',
          // A word is only broken if it is longer than the whole line.
          maxWidth: '100%',
          overflowWrap: 'break-word',
          textAlign: 'right',
          fontWeight: isMain ? 800 : 600,
        }}
      >
        {right}
      </Box>
    )}
  </Box>
)
