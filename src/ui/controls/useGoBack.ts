import type { Path } from '../pages/Path'
import { useLocation } from '../pages/router'

/** Whether the page before this one is the client's own. Older browsers only know that there is one. */
const canGoBack = () => {
  const { history, navigation } = globalThis
  return navigation?.currentEntry ? navigation.canGoBack : history.length > 1
}

/** Whether one step back leads to this page. Older browsers don't tell. */
export const isPageBefore = (path: Path) => {
  const { navigation } = globalThis
  const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1]?.url
  return before ? new URL(before).pathname === path : false
}

/** Goes one step back, or to the start when the client was opened on this very page. */
export const useGoBack = () => {
  const [, navigate] = useLocation()
  return () => {
    if (canGoBack()) globalThis.history.back()
    else navigate('/', { replace: true })
  }
}
