import { useContext } from 'react'
import { UserContext } from '../../core/contexts/contexts'
import { useLocation } from '../pages/router'
import { besideCamera } from './besideCamera'
import { lowWindow } from './theme'

/** How much of the screen the navigation bar takes. Its labels grow with the text. */
export const bottomNavigationHeight = 'calc(56px + 1rem + env(safe-area-inset-bottom, 0px))'

/** Also fills the bar's place until the bar is loaded. Main pages would show the edition's colour there. */
export const bottomNavigationStyle = {
  ...besideCamera,
  position: 'fixed',
  inset: 'auto 0 0',
  zIndex: 'appBar',
  minHeight: bottomNavigationHeight,
  overflowX: 'auto',
  borderTop: 1,
  borderColor: 'divider',
  bgcolor: 'background.paper',
  displayPrint: 'none',
  [lowWindow]: { position: 'absolute' },
} as const

/** Only signed-in users have the bar, and only on the dashboard. */
export function useHasBottomNavigation() {
  const [path] = useLocation()
  const user = useContext(UserContext)
  return user.id !== 0 && !user.auth.locked && path.includes('dashboard')
}
