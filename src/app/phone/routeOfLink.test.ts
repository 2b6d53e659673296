import { expect, test } from 'vitest'
import { routeOfLink } from './routeOfLink'

test.each([
  ['/help', '/help'],
  ['', '/'],
  ['/appName/a/b/c/wallet/send-money', '/wallet/send-money'],
  ['/appName/a/b/c', '/'],
  ['/plaid-oauth?oauth_state_id=a%26b', '/wallet/banks/link/plaid?oauth_state_id=a%26b'],
])('the link "%s" opens "%s"', (link, route) => {
  expect(routeOfLink(link)).toBe(route)
})
