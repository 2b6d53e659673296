import type { BaseLocationHook, BaseSearchHook } from 'wouter'
import { navigate, useLocationProperty } from 'wouter/use-browser-location'
import { leftPages } from '../../core/services/leftPages'

/** A new page begins at its top. Only the way back leads to where a page was left. */
const goTo: typeof navigate = (to, options) => {
  navigate(to, options)
  leftPages.delete(location.href)
  // The page that is left still notes its place.
  requestAnimationFrame(() => scrollTo(0, 0))
}

/** The router decodes what it reads; a route's parameters must reach their page as they stand in the address. */
const undecoded = (text: string) => text.replaceAll('%', '%25')

/** On the web the route is the address's path. */
const usePathLocation: BaseLocationHook = () => [
  useLocationProperty(() => undecoded(location.pathname)),
  goTo,
]
const usePathSearch: BaseSearchHook = () => useLocationProperty(() => undecoded(location.search))

/** In the phone shell, which shows one file, the fragment holds path and query. */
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
