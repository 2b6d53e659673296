import { expect, test } from 'vitest'
import { expressRouteReverse, makeRouteTable } from './routes'

const pageAt = makeRouteTable(
  [
    '/help',
    '/help/contact-us',
    '/wallet/paycards/:payCardID',
    '/wallet/paycards/link',
    '/chat/channels',
    '/chat/channel/:name/:party?',
  ].map((route) => [route, route] as const),
)

test.each([
  ['/help/contact-us', '/help/contact-us', {}],
  ['/wallet/paycards/link', '/wallet/paycards/link', {}],
  ['/wallet/paycards/7', '/wallet/paycards/:payCardID', { payCardID: '7' }],
  ['/chat/channel/a%2Fb', '/chat/channel/:name/:party?', { name: 'a/b', party: undefined }],
  ['/chat/channel/100%/x', '/chat/channel/:name/:party?', { name: '100%', party: 'x' }],
  ['/chat/channels', '/chat/channels', {}],
])('%s opens %s', (path, entry, params) => expect(pageAt(path)).toEqual({ entry, params }))

test('a path that no page has is not found', () => expect(pageAt('/wallet/paycards')).toBeNull())

test('two pages with one route stop the start', () =>
  expect(() =>
    makeRouteTable([
      ['/help', 1],
      ['/help', 2],
    ]),
  ).toThrow("Page route collision! '/help'"))

test.each([
  ['/wallet/banks/:bankID/remove/:complete?', { bankID: 5 }, '/wallet/banks/5/remove'],
  [
    '/wallet/send-money/user/:handle',
    { handle: 'a b@example.com' },
    '/wallet/send-money/user/a%20b%40example.com',
  ],
  ['/wallet/banks/:bankID', {}, '/wallet/banks/:bankID'],
])('%s filled with %o is %s', (route, params, path) => expect(expressRouteReverse(route, params)).toBe(path))
