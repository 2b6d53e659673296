import { useContext } from 'react'
import { UserContext } from '../../core/contexts/contexts'
import { useLocation } from '../pages/router'

/** The height that the bar takes from the bottom of the screen; its labels grow with the text. */
export const bottomNavigationHeight = 'calc(56px + 1rem + env(safe-area-inset-bottom, 0px))'

/** The bar stands on the dashboard of a signed-in user only. */
export function useHasBottomNavigation() {
  const [path] = useLocation()
  const user = useContext(UserContext)
  return user.id !== 0 && !user.auth.locked && path.includes('dashboard')
}
