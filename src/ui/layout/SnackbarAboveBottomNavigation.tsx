import Snackbar, { type SnackbarProps } from '@mui/material/Snackbar'
import { besideCamera } from './besideCamera'
import { lowWindow } from './theme'
import { bottomNavigationHeight, useHasBottomNavigation } from './useHasBottomNavigation'

/** Doesn't cover what is at the bottom of the screen: the navigation bar, or the buttons of a flow's step. */
export const SnackbarAboveBottomNavigation = (props: SnackbarProps) => (
  <Snackbar
    {...props}
    sx={{
      ...besideCamera,
      mb: useHasBottomNavigation() ? bottomNavigationHeight : 0,
      'body:has(.bottom-toolbar) &': { mb: 'calc(73px + env(safe-area-inset-bottom, 0px))' },
      [lowWindow]: { mb: '0 !important' },
    }}
  />
)
