/*
 * Tests the ways into an account over HTTP: resets by mail and by text, sign-in by phone, taking
 * over an account that an employer opened, and permissions for other applications. Where a user
 * would receive a link, code or password, the test reads it from the outbox through lastMessage.
 * Tokens pass from one answer to the next request, so the order of calls within a test matters.
 * refusalOf gives the error key, or null if the host accepted the request.
 */
import { request } from 'node:http'
import { beforeEach, expect, test } from 'vitest'
import type { ValidatedError } from '../contract/ValidatedError.ts'
import { editions } from '../editions/editions.ts'
import { demoPassword } from './seed/addUser.ts'
import { addAccountsOpenedByOthers } from './seed/openedByOthers.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { lastMessage, newClient, parts, port, signedIn } = startTestHost()
const newPassword = 'Windy-Kitchen8'
const newcomer = {
  appId: 1,
  countryCode: 'US',
  currencyCode: 'USD',
  email: 'nadia@example.com',
  phoneCountryCallingCode: '1',
  phoneNumber: '2105550177',
  type: 1,
}

beforeEach(() => {
  // parts() is called inside the hook because a reset replaces records, and a reference kept
  // outside could point to old data.
  const { outbox, records } = parts()
  if (editions[0]) addAccountsOpenedByOthers(records, outbox, editions[0])
})

/**
 * The password and its confirmation are the same text, so a refusal never comes from a difference
 * between them.
 */
const setPassword = (client: TestClient, token: string, userId: number, password = newPassword) =>
  client.run('ResetPassword', { confirmPassword: password, password, token, userId })

test('a mailed link resets the password once, and only for its user', async () => {
  const client = await newClient().visit()
  const body = { method: 'email', email: 'ana@example.com' }
  await client.send('POST', '/server/user/forgot-password', { body })
  // The link carries both the user ID and the token. If the mail has no link, the reset that
  // should succeed below fails.
  const [, userID, token = ''] = /user\/(\d+)\/reset-password\/token\/(\S+)/.exec(lastMessage()) ?? []

  // A wrong user and a weak password are refused without using up the token, since the third
  // attempt succeeds with the same one. That success spends it, so the fourth attempt gets
  // invalidToken.
  expect(refusalOf(await setPassword(client, token, Number(userID) + 1))).toBe('invalidToken')
  expect(refusalOf(await setPassword(client, token, Number(userID), 'weak'))).toBe('password')
  expect(await setPassword(client, token, Number(userID))).toMatchObject({ user: { id: Number(userID) } })
  expect(refusalOf(await setPassword(client, token, Number(userID)))).toBe('invalidToken')
})

test('a mailed link leads to the wallet even if the request named another host', async () => {
  const headers = { host: 'evil.example', 'content-type': 'application/json' }
  const address = { port: port(), path: '/server/user/forgot-password', method: 'POST', headers }
  // Node's request sends the Host header as given. The promise resolves when the response arrives,
  // so the mail is read only after the host has answered.
  await new Promise((resolve) => {
    request(address, resolve).end(JSON.stringify({ method: 'email', email: 'ana@example.com' }))
  })
  expect(lastMessage()).toMatch(/http:\/\/localhost\/user\/\d+\/reset-password/)
})

test('a texted code works once, and wrong guesses are limited', async () => {
  const client = await newClient().visit()
  const body = { method: 'phone', phone: '12105550101' }
  // Returns the code along with the user ID from the answer, because a submission needs both.
  const sendCode = async () => {
    const answer = await client.send('POST', '/server/user/forgot-password', { body })
    return { code: /\d{6}/.exec(lastMessage())?.[0] ?? '', userId: answer.body.user.userID }
  }
  const { code, userId } = await sendCode()
  const submit = async (given: string, phone = body.phone) =>
    refusalOf(await client.run('PasswordForgotPhoneCodeSubmit', { code: given, phone, userId }))

  // The code belongs to its phone number. Trying it with another number fails but doesn't spend
  // it, so the next submission still works, once.
  expect(await submit(code, '12105550102')).toBe('tokenInvalid')
  expect(await submit(code)).toBeNull()
  expect(await submit(code)).toBe('tokenInvalid')
  // After this loop there have been seven submissions, six of them failures. The new code below is
  // correct and still refused, so asking for another code doesn't clear the count.
  for (let guess = 0; guess < 4; guess += 1) await submit('none')
  expect(await submit((await sendCode()).code)).toBe('rateLimitExceeded')
})

// A handle is the calling code, a dash and the number. Brackets, spaces and a repeated +1 don't
// matter, so the first two rows sign in. The same digits under 52 give phone, and nothing after
// the dash gives emptyPhone.
test.each([
  ['1-(210) 555-0101', null],
  ['1-+1 210 555 0101', null],
  ['52-210 555 0101', 'phone'],
  ['1-', 'emptyPhone'],
])('a sign-in with the phone number %s returns the error %s', async (handle, key) => {
  const client = await newClient().visit()
  const variables = { appId: 1, handle, password: demoPassword, type: 'PHONE' }
  expect(refusalOf(await client.run('SignIn', variables))).toBe(key)
})

test('a user who takes over an account from an employer must complete each step in order', async () => {
  const client = await newClient().visit()
  // The host reads the preferred languages from this header: "es-MX,en;q=0.8" ends up as es-MX and
  // en on the user, and the message about the new password is in Spanish.
  const headers = { 'accept-language': 'es-MX,en;q=0.8' }
  const step = async (name: string, body: object) =>
    (await client.send('POST', `/server/user/onboard/${name}`, { body, headers })).body
  const person = { name1: 'marisol', name2: '', name3: 'Campos', dateOfBirth: '1990-03-31T12:00:00.000Z' }
  const credentials = { email: 'Marisol@example.com', password: 'Welcome-482913' }

  // Each step returns a token for the next step only. This one can't be used to check the last
  // four digits before the credentials are verified, and the token from the credentials can't yet
  // set a password.
  const found = await step('identify-account', person)
  expect(refusalOf(await step('verify-last4-ssn', { token: found.token, last4SSN: '4821' }))).toBe(
    'invalidToken',
  )

  const signedIn = await step('verify-credentials', { ...credentials, token: found.token })
  const { userId } = signedIn
  expect(refusalOf(await setPassword(client, signedIn.token, userId))).toBe('invalidToken')
  // A wrong number leaves the token usable, because the same token passes with the right digits
  // below.
  expect(refusalOf(await step('verify-last4-ssn', { token: signedIn.token, last4SSN: '0000' }))).toBe(
    'incorrectLast4SSN',
  )

  const verified = await step('verify-last4-ssn', { token: signedIn.token, last4SSN: '4821' })
  expect(await setPassword(client, verified.token, userId)).toMatchObject({
    user: { id: userId, localesPreferred: ['es-MX', 'en'] },
  })
  expect(lastMessage()).toContain('Se cambió la contraseña')
  expect(refusalOf(await step('identify-account', person))).toBe('userAlreadyOnboarded')
})

test('a new temporary password replaces an expired one, but not one that is still valid', async () => {
  const client = await newClient().visit()
  const step = async (name: string, body: object) =>
    (await client.send('POST', `/server/user/onboard/${name}`, { body })).body
  const person = { name1: 'Dexter', name3: 'Hale', dateOfBirth: '1984-11-05T12:00:00.000Z' }
  let { token } = await step('identify-account', person)
  const signIn = async (password: string) => {
    const answer = await step('verify-credentials', { email: 'dexter@example.com', password, token })
    // Later requests go on with the newest token. If the answer has none, the earlier one is kept.
    token = answer.token ?? token
    return refusalOf(answer)
  }
  const newPasswordSent = async () => {
    await step('send-new-temp-password', { token })
    return /Welcome-\d+/.exec(lastMessage())?.[0] ?? ''
  }

  expect(await signIn('Welcome-482913')).toBe('expiredTempPassword')
  // The awaits in this array run one after the other, so each call reads its own message before
  // the next is sent.
  const sent = [await newPasswordSent(), await newPasswordSent()]
  expect(new Set(sent).size).toBe(2)
  // The first request replaced the expired password, which is now simply wrong. The second came
  // while the first new password was still valid, so both must sign the user in.
  expect(await signIn('Welcome-482913')).toBe('password')
  for (const password of sent) expect(await signIn(password)).toBeNull()
})

// Each row pairs the words for the title with a request that makes the host send something.
test.each<[string, (client: TestClient) => Promise<{ error?: ValidatedError | null } | null>]>([
  [
    'reset e-mails',
    async (client) => {
      const body = { method: 'email', email: 'ana@example.com' }
      return (await client.send('POST', '/server/user/forgot-password', { body })).body
    },
  ],
  [
    'reset codes',
    async (client) => client.run('PasswordForgotPhoneCodeResend', { phone: '12105550101', userId: '1001' }),
  ],
  [
    'temporary passwords',
    async (client) => {
      // A date without a time identifies the person too. Only the answer to the second request is
      // returned and checked.
      const person = { name1: 'Dexter', name3: 'Hale', dateOfBirth: '1984-11-05' }
      const found = await client.send('POST', '/server/user/onboard/identify-account', { body: person })
      const body = { token: found.body.token }
      return (await client.send('POST', '/server/user/onboard/send-new-temp-password', { body })).body
    },
  ],
  ['sign-up codes', async (client) => client.run('SignUpRequestMobileCode', { input: newcomer })],
  ['sign-up e-mails', async (client) => client.run('SignUpSendEmailVerification', { input: newcomer })],
])("visitors can request only ten %s an hour, and don't use up a signed-in user's limit", async (_, send) => {
  const client = await newClient().visit()
  const before = parts().outbox.messages().length
  const answers = []
  // Of twelve tries, ten return null and two are refused. The outbox grows by exactly ten, so a
  // refused request sends nothing.
  for (let tries = 0; tries < 12; tries += 1) answers.push(refusalOf(await send(client)))
  expect(answers).toEqual([...Array(10).fill(null), ...Array(2).fill('rateLimitExceeded')])
  expect(parts().outbox.messages().length - before).toBe(10)

  // This is the same phone number as in the reset codes row, yet the visitor's tries don't count
  // against a signed-in user.
  const ana = await signedIn()
  const variables = { phone: '12105550101', userId: ana.userID }
  expect(refusalOf(await ana.run('RequestMobileCode', variables))).toBeNull()
})

// The client is served by edition 1. Asking for edition 2 gives an error that points at appId and
// a null result, which doesn't tell whether the address is taken.
test.each([
  [1, { error: null, result: { email: 'ana@example.com' } }],
  [2, { error: { details: [{ path: ['appId'] }] }, result: null }],
])('visitors can ask only their own edition if an address is taken (%i)', async (appId, answer) => {
  const client = await newClient().visit()
  const variables = { appId, email: 'ana@example.com' }
  expect(await client.run('CredentialsTakenQuery', variables)).toMatchObject(answer)
})

// Each row after the first changes one field of a valid request, so the error key can only come
// from that field.
test.each([
  [{}, null],
  [{ allow: false }, 'userDenied'],
  [{ redirect_uri: 'https://evil.example' }, 'redirect_uri'],
  [{ scope: 'everything' }, 'scope'],
  [{ client_id: 'nobody-known' }, 'client_id'],
  [{ userId: 1 }, 'userId'],
])('a permission request of another application with %o returns the error %s', async (changes, key) => {
  const client = await signedIn()
  const grant = {
    allow: true,
    client_id: 'puesto-market',
    redirect_uri: 'https://puesto.example/wallet',
    response_type: 'token',
    scope: 'transfer_money',
    state: 'abc',
  }
  const answer: { access_token: string | null; error: ValidatedError | null } = await client.run(
    'GrantImplicitOAuthPermissions',
    {
      ...grant,
      ...changes,
    },
  )
  expect(refusalOf(answer)).toBe(key)
  // A token and an error exclude each other. For the unchanged request both sides are false, and
  // for a denied one both are true.
  expect(answer.access_token === null).toBe(key !== null)
})
