import { expect, test } from 'vitest'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { lastMessage, newClient, signedIn } = startTestHost()

test('the third wrong PIN in a row ends the session', async () => {
  const ana = await signedIn()
  const { userID: userId } = ana
  const assert = async (pin: string) => refusalOf(await ana.run('AssertPin', { pin, userId }))
  await ana.run('CreatePin', { pin: '2580', confirmPin: '2580', userId })

  const answers = []
  for (const pin of ['1111', '2222', '2580', '1111', '2222', '3333', '2580']) answers.push(await assert(pin))
  const wrong = 'incorrectPIN'
  expect(answers).toEqual([wrong, wrong, null, wrong, wrong, wrong, 'unauthenticated'])
})

test('a code for large amounts works once and cannot be guessed', async () => {
  const ana = await signedIn()
  const given = { key: 'high-risk-transaction', userID: ana.userID }
  const verify = (code: string) => ana.run('VerifyUserAuthenticationCode', { ...given, code })
  const sentCode = async () => {
    expect(await ana.run('SendUserAuthenticationCode', given)).toMatchObject({ deliveryMethod: 'EMAIL' })
    return /\d{6}/.exec(lastMessage())?.[0] ?? ''
  }
  const code = await sentCode()
  expect(await verify(code)).toMatchObject({ isValid: true })
  expect(await verify(code)).toMatchObject({ isValid: false, hasExpired: false })

  for (let guess = 0; guess < 4; guess += 1) await verify('none')
  // Nor does a new code give new guesses.
  expect(refusalOf(await verify(await sentCode()))).toBe('rateLimitExceeded')
})

test.each([
  [{ oldPassword: 'not it' }, 'oldPassword', 'any.invalid'],
  [{ newPassword: 'short1' }, 'newPassword', 'string.min'],
  [{ newPassword: 'OnlyLetters' }, 'newPassword', 'string.pattern.name'],
  [{ newPassword: demoPassword }, 'newPassword', 'any.invalid'],
  [{ confirmNewPassword: 'Other-Kitchen8' }, 'confirmNewPassword', 'any.invalid'],
  [{}, undefined, undefined],
])('a change of the password with %o is refused at %s', async (changes, key, type) => {
  const ana = await signedIn()
  const newPassword = 'Windy-Kitchen8'
  const body = { oldPassword: demoPassword, newPassword, confirmNewPassword: newPassword, ...changes }
  const answer = await ana.send('POST', '/server/user/change-password', { body })
  const [details] = answer.body?.error?.details ?? []
  expect([details?.path[0], details?.type]).toEqual([key, type])
})

test('a visitor call that was under way during the sign-in does not end the new session', async () => {
  const client = await newClient().visit()
  const oldCookie = client.cookie
  await client.signIn('ana@example.com')
  const newCookie = client.cookie
  expect(newCookie).not.toBe(oldCookie)

  client.cookie = oldCookie
  await client.run('VisitorQuery')
  expect(client.cookie).toBe(oldCookie)
  client.cookie = newCookie
  expect(await client.run('CheckAuthentication')).toMatchObject({ user: { id: client.userID } })
})
