import type { Path } from '../../ui/pages/Path'

/** The client's route for a link from outside. */
export const routeOfLink = (link: string) => {
  const [path = '', query] = link.split('?')
  const parts = path.split('/')
  // Links that start with "appName" have three more segments before the route.
  const route = parts[1] === 'appName' && parts.length > 4 ? `/${parts.slice(5).join('/')}` : path || '/'
  // Banks with their own sign-in page send the user back to this address.
  const page = route === '/plaid-oauth' ? '/wallet/banks/link/plaid' : route
  // A path that no page has leads to "not found".
  return (query ? `${page}?${query}` : page) as Path
}
