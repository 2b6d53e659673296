import type { BaseLocationHook, BaseSearchHook } from 'wouter'
import { navigate, useLocationProperty } from 'wouter/use-browser-location'
import { leftPages } from '../../core/services/leftPages'
import { newHistoryEntry } from '../../ui/pages/historyEntry'

/** A new page starts at its top. Only Back returns to the old scroll position. */
const goTo: typeof navigate = (to, options) => {
  navigate(to, { ...options, state: { ...options?.state, ...newHistoryEntry(options?.replace) } })
  leftPages.delete(location.href)
  // Waits until the old page has stored its scroll position.
  requestAnimationFrame(() => scrollTo(0, 0))
}

/**
 * The router decodes the URL, but pages need the parameters of a route unchanged. So this encodes each "%" once more.
 */
const undecoded = (text: string) => text.replaceAll('%', '%25')

/** In a browser the route is the URL's path. */
const usePathLocation: BaseLocationHook = () => [
  useLocationProperty(() => undecoded(location.pathname)),
  goTo,
]
const usePathSearch: BaseSearchHook = () => useLocationProperty(() => undecoded(location.search))

/** A phone app shows a single file. There, the URL's fragment contains the path and the query. */
const fragment = () => {
  const [path = '', query = ''] = location.hash.slice(1).split('?')
  return { path: path || '/', query }
}
const useFragmentLocation: BaseLocationHook = () => [
  useLocationProperty(() => undecoded(fragment().path)),
  (to: string, options?: { replace?: boolean }) => goTo(`#${to}`, options),
]
const useFragmentSearch: BaseSearchHook = () => useLocationProperty(() => undecoded(fragment().query))

export const webRouter = { hook: usePathLocation, searchHook: usePathSearch }
export const shellRouter = {
  hook: useFragmentLocation,
  searchHook: useFragmentSearch,
  hrefs: (path: string) => `#${path}`,
}
