import { expect, test } from 'vitest'
import type { Path } from './Path'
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

test('an unknown path has no page', () => expect(pageAt('/wallet/paycards')).toBeNull())

test('two pages with the same route cause an error', () =>
  expect(() =>
    makeRouteTable([
      ['/help', 1],
      ['/help', 2],
    ]),
  ).toThrow("Page route collision! '/help'"))

test.each([
  [expressRouteReverse('/wallet/banks/:bankID/remove/:complete?', { bankID: 5 }), '/wallet/banks/5/remove'],
  [
    expressRouteReverse('/wallet/send-money/user/:userHandle/amount', { userHandle: 'a b@example.com' }),
    '/wallet/send-money/user/a%20b%40example.com/amount',
  ],
  [expressRouteReverse('/wallet/banks/:bankID', { bankID: '' }), '/wallet/banks/:bankID'],
])('a route with its parameters becomes %s', (filled, path) => expect(filled).toBe(path))

// The type check is the test: a typo must not compile.
void ([
  '/wallet/banks',
  '/user/settings/profile',
  // @ts-expect-error: no such route
  '/wallet/bank',
  // @ts-expect-error: the parameter is missing
  '/wallet/banks/:bankID',
  // @ts-expect-error: no such parameter
  expressRouteReverse('/wallet/banks/:bankID', { bankId: 5 }),
  // @ts-expect-error: any text
  String(),
] satisfies Path[])
