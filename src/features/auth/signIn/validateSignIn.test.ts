import { expect, test } from 'vitest'
import { validateSignIn } from './validateSignIn'

const typed = { type: 'EMAIL', handle: 'ana@example.com', handlePrefix: '', password: 'secret' } as const

test.each([
  ['an e-mail address', typed, 'ana@example.com'],
  ['a mobile number', { ...typed, type: 'PHONE', handle: '123', handlePrefix: '52' }, '52-123'],
  ['an e-mail address typed as a number', { ...typed, type: 'PHONE', handlePrefix: '1' }, 'ana@example.com'],
] as const)("%s is sent in the host's format", (_, values, handle) =>
  expect(validateSignIn(values).value?.handle).toBe(handle),
)

test.each([
  ['a missing e-mail address', { ...typed, handle: '' }, ['handle', 'string.empty']],
  ['an incomplete e-mail address', { ...typed, handle: 'ana@' }, ['email', 'string.email']],
  [
    'a missing phone number',
    { ...typed, type: 'PHONE', handle: '', handlePrefix: '52' },
    ['emptyPhone', 'any.invalid'],
  ],
  ['a missing calling code', { ...typed, type: 'PHONE', handle: '123' }, ['handlePrefix', 'string.empty']],
  ['a missing password', { ...typed, password: '' }, ['password', 'string.empty']],
] as const)('%s is reported at its field', (_, values, expected) => {
  const details = validateSignIn(values).error?.details ?? []
  expect(details.map(({ path, type }) => [path[0], type])).toEqual([expected])
})
