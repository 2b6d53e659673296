import Snackbar, { type SnackbarProps } from '@mui/material/Snackbar'
import { bottomNavigationHeight, useHasBottomNavigation } from './useHasBottomNavigation'

export const SnackbarAboveBottomNavigation = (props: SnackbarProps) => (
  <Snackbar {...props} sx={{ mb: useHasBottomNavigation() ? bottomNavigationHeight : 0 }} />
)
