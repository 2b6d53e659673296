import { expect, test } from 'vitest'
import { oneKeyError } from '../../../../contract/ValidatedError'
import { addressAfterGrant } from './addressAfterGrant'

const grant = {
  access_token: 'a_b',
  error: null,
  redirect_uri: 'https://shop.example/back',
  scope: 'transfer_money',
  state: "it's & all",
}
const rest = 'expires_in=900&scope=transfer_money&state=it%27s%20%26%20all&token_type=Bearer'

test.each([
  ['https://shop.example/back', `https://shop.example/back?access_token=a_b&${rest}`],
  ['shop://back?from=wallet', `shop://back?from=wallet&access_token=a_b&${rest}`],
  ['javascript:alert(1)', null],
  [' java\nscript:alert(1)', null],
  ['DATA:text/html,<script>', null],
  ['blob:https://shop.example/1', null],
  ['/no/address', null],
])('a grant for %j leads to %j', (redirect_uri, address) =>
  expect(addressAfterGrant({ ...grant, redirect_uri })).toBe(address),
)

test('after a refusal, the address contains the error and no token', () => {
  const error = oneKeyError('userDenied')
  const address = new URL(addressAfterGrant({ ...grant, access_token: null, error }) ?? '')
  expect([...address.searchParams.keys()]).toEqual(['errors', 'expires_in', 'scope', 'state', 'token_type'])
  expect(JSON.parse(address.searchParams.get('errors') ?? '')).toEqual(error)
})
