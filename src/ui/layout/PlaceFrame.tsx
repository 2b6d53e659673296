import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { LogoPiece } from '../../locale/editions/LogoPiece'
import { onColour } from './onColour'
import { Sheet } from './Sheet'
import { placeWidth, sheetRadius, wideScreen } from './theme'

interface Props {
  /** What the page is about. Shown on the edition's colour. */
  readonly header: ReactNode
  /** The content of the white sheet. If missing, there is no sheet. */
  readonly children?: ReactNode
}

/**
 * The frame of a main page. On a phone, the colour continues behind the app bar (`isPlace` in the page's definition),
 * and the sheet reaches the bottom of the screen. On a wide screen, the two are side by side.
 */
export const PlaceFrame = ({ children, header }: Props) => (
  <Box
    sx={{
      display: 'flex',
      flexDirection: 'column',
      flexGrow: 1,
      [wideScreen]: {
        display: 'grid',
        gridTemplateColumns: '440px 1fr',
        flexGrow: 0,
        gap: 3,
        width: '100%',
        maxWidth: placeWidth,
        mx: 'auto',
        px: 2.5,
        pb: 4,
      },
    }}
  >
    <Box
      component="section"
      sx={{
        ...onColour,
        display: 'flex',
        flexDirection: 'column',
        gap: 1.5,
        px: 2.5,
        pb: 2.5,
        [wideScreen]: {
          position: 'relative',
          overflow: 'hidden',
          px: 3.5,
          pt: 3.5,
          pb: 3.5,
          borderRadius: sheetRadius,
          bgcolor: 'primary.main',
        },
      }}
    >
      <LogoPiece
        sx={{ display: 'none', top: -50, right: -25, width: 275, [wideScreen]: { display: 'block' } }}
      />
      {header}
    </Box>
    {children && <Sheet>{children}</Sheet>}
  </Box>
)
