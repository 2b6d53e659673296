import { expect, test } from 'vitest'
import { withoutTokens } from './withoutTokens'

test.each([
  [
    'https://a.example/user/7/reset-password/token/s3cret',
    'https://a.example/user/7/reset-password/token/...',
  ],
  ['/user/sign-up/verify-email/token/s3cret/data/%7B%7D?a=1', '/user/sign-up/verify-email/token/...?a=1'],
  ['/graphql?_csrf=s3cret&requestID=5', '/graphql?_csrf=...&requestID=5'],
  ['/wallet/banks', '/wallet/banks'],
])('a report shows %s as %s', (address, shown) => expect(withoutTokens(address)).toBe(shown))
