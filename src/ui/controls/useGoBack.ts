import type { Path } from '../pages/Path'
import { addressBefore, useAddressOf, useLocation } from '../pages/router'

/** Whether the previous page in the history belongs to the client. */
export const canGoBack = () => addressBefore() !== undefined

/**
 * Goes back one page. If the user has opened the client on this page, the home page opens instead. With `to`, it always
 * leads to that page.
 */
export const useGoBack = (to?: Path) => {
  const [, navigate] = useLocation()
  const addressOf = useAddressOf()
  return () => {
    if (to ? addressBefore() === addressOf(to) : canGoBack()) globalThis.history.back()
    else navigate(to ?? '/', { replace: true })
  }
}
