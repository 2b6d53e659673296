import Snackbar, { type SnackbarProps } from '@mui/material/Snackbar'
import { bottomNavigationHeight, useHasBottomNavigation } from './useHasBottomNavigation'

/** Leaves free what stands at the bottom: the main places, or the buttons of a flow's step. */
export const SnackbarAboveBottomNavigation = (props: SnackbarProps) => (
  <Snackbar
    {...props}
    sx={{
      mb: useHasBottomNavigation() ? bottomNavigationHeight : 0,
      'body:has(.bottom-toolbar) &': { mb: 'calc(73px + env(safe-area-inset-bottom, 0px))' },
    }}
  />
)
