import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { amountSize } from './amountSize'

interface Props {
  readonly id?: string
  readonly left: ReactNode
  /** Always on one line: the longer the text, the smaller its letters. */
  readonly right: string
}

/** The main fact of a page: its name, and below it the value in large letters. */
export const HeadlineRow = ({ id, left, right }: Props) => (
  <Box id={id} sx={{ containerType: 'inline-size', pt: 1, pb: 2 }}>
    <Box sx={{ color: 'text.secondary' }}>{left}</Box>
    <Box
      sx={{
        fontSize: amountSize(right),
        lineHeight: 64 / 56,
        letterSpacing: '-0.035em',
        fontWeight: 800,
      }}
    >
      {right}
    </Box>
  </Box>
)
