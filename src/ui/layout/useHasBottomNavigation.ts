import { useContext } from 'react'
import { UserContext } from '../../core/contexts/contexts'
import { useLocation } from '../pages/router'

/** How much of the screen the navigation bar takes. Its labels grow with the text. */
export const bottomNavigationHeight = 'calc(56px + 1rem + env(safe-area-inset-bottom, 0px))'

/** Only signed-in users have the bar, and only on the dashboard. */
export function useHasBottomNavigation() {
  const [path] = useLocation()
  const user = useContext(UserContext)
  return user.id !== 0 && !user.auth.locked && path.includes('dashboard')
}
