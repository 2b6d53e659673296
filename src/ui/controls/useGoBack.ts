import { useLocation } from '../pages/router'

/** Goes one step back, or to the start when the client was opened on this very page. */
export const useGoBack = () => {
  const [, navigate] = useLocation()
  return () => {
    if (globalThis.history.length > 1) globalThis.history.back()
    else navigate('/', { replace: true })
  }
}
