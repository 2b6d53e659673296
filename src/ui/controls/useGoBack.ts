import { useLocation } from '../pages/router'

/** Whether the page before this one is the client's own. Older browsers only know that there is one. */
const canGoBack = () => {
  const { history, navigation } = globalThis
  return navigation?.currentEntry ? navigation.canGoBack : history.length > 1
}

/** Goes one step back, or to the start when the client was opened on this very page. */
export const useGoBack = () => {
  const [, navigate] = useLocation()
  return () => {
    if (canGoBack()) globalThis.history.back()
    else navigate('/', { replace: true })
  }
}
