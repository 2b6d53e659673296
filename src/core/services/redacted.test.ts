import { expect, test } from 'vitest'
import { redacted } from './redacted'

test.each([
  [
    'https://a.example/user/7/reset-password/token/s3cret',
    'https://a.example/user/7/reset-password/token/...',
  ],
  ['/user/sign-up/verify-email/token/s3cret/data/%7B%7D?a=1', '/user/sign-up/verify-email/token/...?a=1'],
  ['/graphql?_csrf=s3cret&requestID=5', '/graphql?_csrf=...&requestID=5'],
  [
    '/searchVendor?vendorAccountNumber=A1-3&vendorState=CA',
    '/searchVendor?vendorAccountNumber=...&vendorState=CA',
  ],
  ['/fetch-locations?lat=17.06&lng=-96.7&radius=50', '/fetch-locations?lat=...&lng=...&radius=50'],
  ['/verify-email-address/ana%2Bbills%40example.com/success', '/verify-email-address/.../success'],
  ['/user/7/phone/%2B1%20818%20555%200102/reset-password-phone', '/user/7/phone/.../reset-password-phone'],
  ['No account of ana.vega+1@mail.example.com.', 'No account of ....'],
  ['(818) 555-0102 did not answer', '(... did not answer'],
  ['/chat/channel/2ec8-4a/Luis%20Morales?a=1', '/chat/channel/2ec8-4a/...?a=1'],
  ['div > img.photo[alt="Luis [Lu] Morales"][name="a"]', 'div > img.photo[alt=...][name="a"]'],
  ['/wallet/banks/1234?page=2', '/wallet/banks/1234?page=2'],
  ['at send (index-B3xk29.js:14:20981)', 'at send (index-B3xk29.js:14:20981)'],
])('a report shows %s as %s', (text, shown) => expect(redacted(text)).toBe(shown))

test('a record keeps its structure, but no personal data', () => {
  const record = {
    type: 'push.error',
    count: 2,
    of: [{ phoneNumber: 5550102, note: 'ana@example.com' }, null],
  }
  expect(redacted(record)).toEqual({
    type: 'push.error',
    count: 2,
    of: [{ phoneNumber: '...', note: '...' }, null],
  })
})
