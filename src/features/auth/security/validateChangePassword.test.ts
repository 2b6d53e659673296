import { expect, test } from 'vitest'
import { validateChangePassword } from './validateChangePassword'

const old = 'Sunny-Kitchen7'

test.each([
  ['the old one', old, 'newPassword', 'any.invalid'],
  ['a short one', 'Windy7x', 'newPassword', 'string.min'],
  ['a long one', 'Windy-Kitchen-789', 'newPassword', 'string.max'],
  ['letters only', 'WindyKitchen', 'newPassword', 'string.pattern.name'],
  ['a full stop', 'Windy.Kitchen7', 'newPassword', 'string.pattern.name'],
  ['one that everybody has', 'password1', 'zxcvbn.common', 'any.invalid'],
  ['a fit one', 'Windy-Kitchen8', undefined, undefined],
])('%s as the new password', async (_, newPassword, path, type) => {
  const { error } = await validateChangePassword({
    oldPassword: old,
    newPassword,
    confirmNewPassword: newPassword,
  })
  const [details] = error?.details ?? []
  expect([details?.path.join('.'), details?.type]).toEqual([path, type])
})

test('a tolerated warning travels with the request', async () => {
  const values = { oldPassword: 'a<b', newPassword: 'kitchen1', confirmNewPassword: 'kitchen1' }
  expect(await validateChangePassword(values)).toMatchObject({ error: null, value: { zxcvbn: {} } })
})
