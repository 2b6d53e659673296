import AppBar, { type AppBarProps } from '@mui/material/AppBar'
import { notchTopPadding } from './notchTopPadding'

/** An app bar that keeps its content below the phone's notch. */
export const AppBarNotchedWrapper = ({ sx, ...rest }: AppBarProps) => (
  <AppBar
    position="relative"
    {...rest}
    sx={[{ pt: notchTopPadding, displayPrint: 'none' }, ...(Array.isArray(sx) ? sx : [sx])]}
  />
)
