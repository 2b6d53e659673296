import { expect, test } from 'vitest'
import type { User } from '../../../../contract/records'
import { signedOutUser } from '../../../core/graphql/signedOutUser'
import { gateTarget } from './gateTarget'

const visitor = signedOutUser('US')
const signedIn: User = { ...visitor, id: 5 }
const locked = (active: boolean): User => ({
  ...signedIn,
  auth: { ...visitor.auth, locked: true, biometric: { ...visitor.auth.biometric, active } },
})
const home = '/dashboard/transactions/all'

test.each([
  { who: 'a visitor', user: visitor, path: '/wallet/banks', allowed: [true], goes: '/user/sign-in' },
  { who: 'a visitor', user: visitor, path: '/user/sign-in', allowed: [false], goes: null },
  { who: 'a user', user: signedIn, path: '/user/sign-in', allowed: [false], goes: home },
  { who: 'a user', user: signedIn, path: '/help', allowed: [true, false], goes: null },
  { who: 'a locked user', user: locked(false), path: home, allowed: [true], goes: '/user/pin/lock' },
  { who: 'a locked user', user: locked(true), path: home, allowed: [true], goes: '/user/session/reactivate' },
  {
    who: 'a user with an old password',
    user: { ...signedIn, needsPasswordUpdate: true },
    path: home,
    allowed: [true],
    goes: '/user/settings/password',
  },
])('$who on $path goes to $goes', ({ allowed, goes, path, user }) =>
  expect(gateTarget({ allowed, path, search: '', user })).toBe(goes),
)

test.each([
  ['/wallet/banks', false, '/wallet/banks'],
  ['/wallet/banks', true, '/dashboard/cases'],
  ['//evil.example', false, home],
  ['/\\evil.example', false, home],
  ['/\t/evil.example', false, home],
  ['/user/sign-in', false, home],
  ['javascript:alert(1)', false, home],
  ['https://evil.example', false, home],
])('after the sign-in, success_url %s (legal cases: %s) leads to %s', (successUrl, hasLegalCases, goes) => {
  const search = `success_url=${encodeURIComponent(successUrl)}`
  const options = { allowed: [false], hasLegalCases, path: '/user/sign-in', search, user: signedIn }
  expect(gateTarget(options)).toBe(goes)
})

const linked = '/wallet/banks?id=5'
const lock = '/user/pin/lock'
const asSuccessUrl = `success_url=${encodeURIComponent(linked)}`
test.each([
  ['the sign-in comes before a linked page', visitor, linked, [true], `/user/sign-in?${asSuccessUrl}`],
  ['the lock comes before a linked page', locked(false), linked, [true], `${lock}?${asSuccessUrl}`],
  [
    'the lock keeps the linked page of the sign-in',
    locked(false),
    `/user/sign-in?${asSuccessUrl}`,
    [false],
    `${lock}?${asSuccessUrl}`,
  ],
  ['the home page is not kept as a linked page', visitor, home, [true], '/user/sign-in'],
  ['a linked page opens after the lock', signedIn, `${lock}?${asSuccessUrl}`, ['LOCKED' as const], linked],
])('%s', (_, user, address, allowed, goes) => {
  const [path = '', search = ''] = address.split('?')
  const isLinked = address === linked || address === home
  expect(gateTarget({ allowed, path, search, isLinked, user })).toBe(goes)
})
