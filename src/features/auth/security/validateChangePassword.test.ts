import { expect, test } from 'vitest'
import { validateChangePassword } from './validateChangePassword'

const old = 'Sunny-Kitchen7'

test.each([
  ['the old password', old, 'newPassword', 'any.invalid'],
  ['a short password', 'Windy7x', 'newPassword', 'string.min'],
  ['a long password', 'Windy-Kitchen-789', 'newPassword', 'string.max'],
  ['a password of only letters', 'WindyKitchen', 'newPassword', 'string.pattern.name'],
  ['a password with a full stop', 'Windy.Kitchen7', 'newPassword', 'string.pattern.name'],
  ['a common password', 'password1', 'zxcvbn.common', 'any.invalid'],
  ['a good password', 'Windy-Kitchen8', undefined, undefined],
])('checking %s as the new password', async (_, newPassword, path, type) => {
  const { error } = await validateChangePassword({
    oldPassword: old,
    newPassword,
    confirmNewPassword: newPassword,
  })
  const [details] = error?.details ?? []
  expect([details?.path.join('.'), details?.type]).toEqual([path, type])
})

test('a password warning that is no error is sent with the request', async () => {
  const values = { oldPassword: 'a<b', newPassword: 'kitchen1', confirmNewPassword: 'kitchen1' }
  expect(await validateChangePassword(values)).toMatchObject({ error: null, value: { zxcvbn: {} } })
})
