import type { Path } from '../../ui/pages/Path'

/** The client's own route for a link from outside. */
export const routeOfLink = (link: string) => {
  const [path = '', query] = link.split('?')
  const parts = path.split('/')
  // Links that name the app have three more segments before the route.
  const route = parts[1] === 'appName' && parts.length > 4 ? `/${parts.slice(5).join('/')}` : path || '/'
  // The way back from a bank's own sign-in.
  const page = route === '/plaid-oauth' ? '/wallet/banks/link/plaid' : route
  // Whatever no page has ends at "not found".
  return (query ? `${page}?${query}` : page) as Path
}
