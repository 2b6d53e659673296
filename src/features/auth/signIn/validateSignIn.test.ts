import { expect, test } from 'vitest'
import { validateSignIn } from './validateSignIn'

const typed = { type: 'EMAIL', handle: 'ana@example.com', handlePrefix: '', password: 'secret' } as const

test.each([
  ['an e-mail address', typed, 'ana@example.com'],
  ['a mobile number', { ...typed, type: 'PHONE', handle: '123', handlePrefix: '52' }, '52-123'],
  ['an e-mail address typed as a number', { ...typed, type: 'PHONE', handlePrefix: '1' }, 'ana@example.com'],
] as const)('%s is sent as the host knows it', (_, values, handle) =>
  expect(validateSignIn(values).value?.handle).toBe(handle),
)

test.each([
  ['nothing typed', { ...typed, handle: '' }, ['handle', 'string.empty']],
  ['half an address', { ...typed, handle: 'ana@' }, ['email', 'string.email']],
  ['no number', { ...typed, type: 'PHONE', handle: '', handlePrefix: '52' }, ['emptyPhone', 'any.invalid']],
  ['no calling code', { ...typed, type: 'PHONE', handle: '123' }, ['handlePrefix', 'string.empty']],
  ['no password', { ...typed, password: '' }, ['password', 'string.empty']],
] as const)('%s is refused at its field', (_, values, expected) => {
  const details = validateSignIn(values).error?.details ?? []
  expect(details.map(({ path, type }) => [path[0], type])).toEqual([expected])
})
