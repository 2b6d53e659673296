/*
 * Checks over real HTTP and sockets what ends a session, what a password or code is needed for,
 * and which calls the host refuses. A single start of the test host gives the tests their clients,
 * the records behind the host and the latest message it sent. Clients call operations by name with
 * `run` or paths with `send`, and `refusalOf` turns an answer into an error code, or null if
 * nothing was refused. Clients carry their own cookie and CSRF token, and several tests swap these
 * on purpose. Within a test the order of calls matters, because the limits count earlier calls and
 * the latest message replaces the one before.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { idleTime } from '../contract/idleTime.ts'
import { mostPerHour } from './records/HourlyLimit.ts'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, lastMessage, newClient, parts, signedIn } = startTestHost()
const newPassword = 'Windy-Kitchen8'
// Runs after failed tests too, so a fake clock or a silenced console can't leak into the next
// test.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * Counts as signed out both when there is no answer and when the answer has a null user.
 */
const isSignedIn = async (client: TestClient) => {
  const answer = (await client.run('CheckAuthentication')) as { user: object | null } | undefined
  return Boolean(answer?.user)
}

test('the third wrong PIN in a row ends the session', async () => {
  const ana = await signedIn()
  const { userID: userId } = ana
  // Gives null for the right PIN and the error code for a refused one.
  const assert = async (pin: string) => refusalOf(await ana.run('AssertPin', { pin, userId }))
  await ana.run('CreatePin', { pin: '2580', confirmPin: '2580', password: demoPassword, userId })

  const answers = []
  // The calls must run one after another. The right PIN in third place clears the two misses
  // before it, so three new ones are needed. The sixth call still gets the answer for a wrong PIN,
  // and only the seventh finds the session gone, even with the right PIN.
  for (const pin of ['1111', '2222', '2580', '1111', '2222', '3333', '2580']) answers.push(await assert(pin))
  const wrong = 'incorrectPIN'
  expect(answers).toEqual([wrong, wrong, null, wrong, wrong, wrong, 'unauthenticated'])
})

test('a sign-in with the password resets the count of wrong PINs', async () => {
  const ana = await signedIn()
  const { userID: userId } = ana
  await ana.run('CreatePin', { pin: '2580', confirmPin: '2580', password: demoPassword, userId })
  for (const pin of ['1111', '2222']) await ana.run('AssertPin', { pin, userId })
  await ana.signIn('ana@example.com')
  // These make four wrong PINs in all. If the sign-in had not reset the count, the first of them
  // would be the third in a row and end the session.
  for (const pin of ['1111', '2222']) await ana.run('AssertPin', { pin, userId })
  expect(await isSignedIn(ana)).toBe(true)
})

test('a code for large amounts works once, and wrong guesses and new codes are limited', async () => {
  const ana = await signedIn()
  const given = { key: 'high-risk-transaction', userID: ana.userID }
  const verify = (code: string) => ana.run('VerifyUserAuthenticationCode', { ...given, code })
  const sentCode = async () => {
    expect(await ana.run('SendUserAuthenticationCode', given)).toMatchObject({ deliveryMethod: 'EMAIL' })
    // Takes the first six digits in a row from the message, so it must run before anything else
    // sends one.
    return /\d{6}/.exec(lastMessage())?.[0] ?? ''
  }
  const code = await sentCode()
  expect(await verify(code)).toMatchObject({ isValid: true })
  // The first check used the code up. Its second use is refused as not valid, but not as expired.
  expect(await verify(code)).toMatchObject({ isValid: false, hasExpired: false })

  // The reused code above and these four guesses make five failed checks, so the next check is
  // refused even with the right code.
  for (let guess = 0; guess < 4; guess += 1) await verify('none')
  // A new code doesn't give more guesses either.
  expect(refusalOf(await verify(await sentCode()))).toBe('rateLimitExceeded')

  // Starts at 2 because two codes have been sent by now, one at the start and one after the
  // guesses. The loop brings the total to `mostPerHour`, with each send expected to succeed, and
  // the next one must be refused.
  for (let sent = 2; sent < mostPerHour; sent += 1) await sentCode()
  expect(refusalOf(await ana.run('SendUserAuthenticationCode', given))).toBe('rateLimitExceeded')
})

// Each row replaces one field of a correct request. The last row replaces nothing and must give no
// error, which shows that the others fail because of their one change.
test.each([
  [{ oldPassword: 'not it' }, 'oldPassword', 'any.invalid'],
  [{ newPassword: 'short1' }, 'newPassword', 'string.min'],
  [{ newPassword: 'OnlyLetters' }, 'newPassword', 'string.pattern.name'],
  [{ newPassword: demoPassword }, 'newPassword', 'any.invalid'],
  [{ confirmNewPassword: 'Other-Kitchen8' }, 'confirmNewPassword', 'any.invalid'],
  [{}, undefined, undefined],
])('a password change with %o returns the error %s', async (changes, key, type) => {
  const ana = await signedIn()
  const newPassword = 'Windy-Kitchen8'
  // `changes` comes last so that it wins over the correct values. The rows that replace
  // `newPassword` leave the confirmation as it was, so the two differ as well, but only the first
  // error is compared.
  const body = { oldPassword: demoPassword, newPassword, confirmNewPassword: newPassword, ...changes }
  const answer = await ana.send('POST', '/server/user/change-password', { body })
  // Without an error the list is empty and both values are undefined, as in the last row of the
  // table.
  const [details] = answer.body?.error?.details ?? []
  expect([details?.path[0], details?.type]).toEqual([key, type])
})

test("a late call with the visitor's old cookie does not end the new session", async () => {
  const client = await newClient().visit()
  const oldCookie = client.cookie
  await client.signIn('ana@example.com')
  const newCookie = client.cookie
  expect(newCookie).not.toBe(oldCookie)

  // Acts like a request that left the browser before the sign-in was answered.
  client.cookie = oldCookie
  await client.run('VisitorQuery')
  // The answer must not set another cookie, because a browser would store it in place of the one
  // from the sign-in.
  expect(client.cookie).toBe(oldCookie)
  client.cookie = newCookie
  expect(await client.run('CheckAuthentication')).toMatchObject({ user: { id: client.userID } })
})

// The first column is also used in the test to decide what to expect: a change keeps the session
// that made it, while a reset ends that one too.
test.each([
  [
    'a change',
    async (client: TestClient) => {
      const body = { oldPassword: demoPassword, newPassword, confirmNewPassword: newPassword }
      await client.send('POST', '/server/user/change-password', { body })
    },
  ],
  [
    'a reset',
    async () => {
      const client = await newClient().visit()
      // Takes the ticket straight from the records, so no message has to be read. The id 1001 must
      // be the user that `signedIn` gives by default, or the sessions checked later would belong
      // to somebody else.
      const token = parts().records.tickets.issue(1001, 'reset')
      const variables = { confirmPassword: newPassword, password: newPassword, token, userId: 1001 }
      await client.run('ResetPassword', variables)
    },
  ],
])('%s of the password ends other sessions and codes, and the owner is told', async (way, setPassword) => {
  // Two separate sessions of the same user, and a browser that is not signed in.
  const [ana, thief, visitor] = [await signedIn(), await signedIn(), await newClient().visit()]
  const userId = ana.userID
  // Reads the message at once, since the next request would replace it.
  const resetBy = async (body: object) => {
    await visitor.send('POST', '/server/user/forgot-password', { body })
    return lastMessage()
  }
  // The token is the part after "token/", hence the skipped first element. The codes below are the
  // whole match. All three are fetched before the password changes, so that they are still open at
  // that moment.
  const [, token] = /token\/(\S+)/.exec(await resetBy({ method: 'email', email: 'ana@example.com' })) ?? []
  const [code] = /\d{6}/.exec(await resetBy({ method: 'phone', phone: '12105550101' })) ?? []
  const factor = { key: 'high-risk-transaction', userID: userId }
  await ana.run('SendUserAuthenticationCode', factor)
  const [factorCode] = /\d{6}/.exec(lastMessage()) ?? []

  await setPassword(ana)
  expect(lastMessage()).toContain('password was changed')
  expect([await isSignedIn(ana), await isSignedIn(thief)]).toEqual([way === 'a change', false])
  const passwords = { password: 'Third-Kitchen9', confirmPassword: 'Third-Kitchen9' }
  expect(refusalOf(await visitor.run('ResetPassword', { ...passwords, token, userId }))).toBe('invalidToken')
  const phone = '12105550101'
  expect(refusalOf(await visitor.run('PasswordForgotPhoneCodeSubmit', { code, phone, userId }))).toBe(
    'tokenInvalid',
  )
  // After a reset ana has no session left with which to try the code.
  if (way === 'a change') {
    expect(await ana.run('VerifyUserAuthenticationCode', { ...factor, code: factorCode })).toMatchObject({
      isValid: false,
    })
  }
})

test.each([
  ['an unused browser is signed out', false, idleTime + 1000, false],
  ['a browser that was used meanwhile stays signed in', true, idleTime + 1000, true],
])('%s after the idle time', async (_, isUsed, time, isAlive) => {
  // Only the date is faked. Real timers keep running, so that network calls can still finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  const ana = await signedIn()
  // The time passes in two halves of idleTime / 2 + 500 ms. A call between them leaves two gaps
  // shorter than the limit, while without it there is one gap of idleTime + 1000 ms.
  vi.advanceTimersByTime(time / 2)
  if (isUsed) await ana.run('VisitorQuery')
  vi.advanceTimersByTime(time / 2)
  expect(await isSignedIn(ana)).toBe(isAlive)
})

test('a phone app stays signed in for hours without a call', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const phone = await newClient().visit()
  const variables = { appId: 1, handle: 'ana@example.com', isPhoneShell: true, password: demoPassword }
  await phone.run('SignIn', variables)
  // Eight hours, or 28,800,000 ms, pass with no call between the sign-in and the check.
  vi.advanceTimersByTime(8 * 3_600_000)
  expect(await isSignedIn(phone)).toBe(true)
})

test('a repeated sign-in needs the same password, and a repeated payment an open session', async () => {
  const ana = await newClient().visit()
  /** Sends a call again with the cookie and token that it had the first time. */
  const repeatable = <Answer>(call: (password: string) => Promise<Answer>) => {
    // Copied when `repeatable` is called, not when the returned function runs. The sign-in
    // therefore keeps the visitor's cookie, and the payment, wrapped later, keeps that of the
    // signed-in user.
    const { cookie, csrfToken } = ana
    return (password = '') => {
      Object.assign(ana, { cookie, csrfToken })
      return call(password)
    }
  }
  // The request ID is the same each time, so the host can recognize a repeat. The wrong password
  // must still be refused and not get the stored success.
  const signIn = repeatable((password) =>
    ana.run('SignIn', { appId: 1, handle: 'ana@example.com', password }, { requestID: 'one' }),
  )
  expect(refusalOf(await signIn(demoPassword))).toBeNull()
  expect(refusalOf(await signIn('a guess'))).toBe('password')
  expect(refusalOf(await signIn(demoPassword))).toBeNull()
  expect(await isSignedIn(ana)).toBe(true)

  const pay = { query: { requestID: 'two' }, body: { transactionId: 1, userId: 1001 } }
  const accept = repeatable(async () => (await ana.send('PUT', '/server/wallet/transfer/accept', pay)).status)
  // The payment itself fails with 400. After the sign-out, the same request ID must give 401 and
  // not that earlier answer.
  expect(await accept()).toBe(400)
  await ana.run('SignOut')
  expect(await accept()).toBe(401)
})

test.each([
  ['POST', '/server/wallet/transfer/v2'],
  ['PUT', '/server/wallet/transfer/accept'],
])("a user whose account is under review can't call %s %s", async (method, path) => {
  const user = 'review@example.com'
  const client = await signedIn(user)
  // The body is empty, yet the refusal is about the account, so the state of the account is
  // checked before the fields.
  expect(refusalOf((await client.send(method, path, { body: {} })).body)).toBe('ofacCollision')
  const asUser = { user, call: `${method} ${path}`, body: {} }
  // Acting for the user through the control commands must meet the same refusal.
  await expect(control('act', asUser)).rejects.toThrow('ofacCollision')
})

test('the log names the call that failed, but contains no values from it', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const client = await newClient().visit()
  const secret = 'My-Secret1'
  // The values have the wrong types. A rejected call is ignored, because only the log matters
  // here.
  await client.run('SignIn', { appId: secret, handle: [secret], password: { secret } }).catch(() => {})
  const headers = { 'content-type': 'application/json' }
  // The secret has no quotes, so the body isn't valid JSON, and a parser's error message can quote
  // the text that it failed on.
  await fetch(client.url('/graphql'), { method: 'POST', headers, body: `{"password": ${secret}` })
  await client.send('POST', '/server/log', {
    body: { logs: [{ level: 'error', data: { type: 'test', secret } }] },
  })
  const lines = log.mock.calls.flat().join('\n')
  // The three entries must appear in the order of the three calls.
  expect(lines).toMatch(/SignIn failed[\s\S]*POST \/graphql failed[\s\S]*test/)
  expect(lines).not.toContain(secret)
})

test('changing sign-in data needs the password, and wrong passwords count as failed sign-ins', async () => {
  const ana = await signedIn()
  const { userID: userId } = ana
  const rest = async (path: string, body: object) =>
    refusalOf((await ana.send('POST', `/server/user/${path}`, { body })).body)
  const phone = { newPhoneCountryCallingCode: '1', newPhoneNumber: '2105550177' }
  const pin = { pin: '2580', confirmPin: '2580', userId }
  const password = 'a guess'

  expect(await rest('change-phone', phone)).toBe('password')
  expect(await rest('change-email', { newEmail: 'thief@example.com' })).toBe('password')
  expect(await rest('closeAccount', { email: 'ana@example.com' })).toBe('password')
  expect(await rest('change-phone', { ...phone, password })).toBe('password')
  expect(await rest('change-email', { newEmail: 'thief@example.com', password })).toBe('password')
  expect(await rest('closeAccount', { email: 'ana@example.com', password })).toBe('password')
  // The numbers continue the count of wrong passwords: three above and two here make five. The
  // first three calls had no password at all.
  for (const _ of [4, 5]) {
    expect(refusalOf(await ana.run('CreatePin', { ...pin, password }))).toBe('password')
  }
  const rightPassword = { password: demoPassword }
  // From here on even the right password is refused, and a new sign-in as well, because they share
  // one count.
  expect(await rest('change-phone', { ...phone, ...rightPassword })).toBe('rateLimitExceededHour')
  expect(refusalOf(await ana.run('CreatePin', { ...pin, ...rightPassword }))).toBe('rateLimitExceededHour')
  await expect(signedIn()).rejects.toThrow('rateLimitExceededHour')
})

test.each([
  ['is named SignOut', 'application/json', 403],
  ['comes as text', 'text/plain; application/json', 415],
  ['comes as text', 'application/jsonp', 415],
])('a change without a CSRF token that %s (%s) gets status %i', async (_, type, status) => {
  const ana = await signedIn()
  // The operation is named SignOut but also creates a PIN, so its name can't be what frees a call
  // from the CSRF token.
  const query = `mutation SignOut {
    SignOut { error { __typename } }
    CreatePin(pin: "2580", confirmPin: "2580", password: "${demoPassword}", userId: ${ana.userID}) { error { __typename } }
  }`
  // A plain `fetch` sends just these headers: the session cookie, but no token. Two of the types
  // contain "application/json" without being that type, so neither a search nor a comparison of
  // the beginning is enough.
  const headers = { cookie: ana.cookie, 'content-type': type }
  const request = { method: 'POST', headers, body: JSON.stringify({ query }) }
  expect((await fetch(ana.url('/graphql'), request)).status).toBe(status)
  // The status alone wouldn't show whether the PIN was created before the refusal.
  expect(parts().records.users.get(ana.userID)?.pin.created).toBe(false)
})

test('a client without a CSRF token can still sign out', async () => {
  const ana = await signedIn()
  ana.csrfToken = ''
  await ana.run('SignOut')
  expect(await isSignedIn(ana)).toBe(false)
})

test("a query without a CSRF token doesn't change which account the user has selected", async () => {
  const ana = await signedIn()
  const card = parts().records.accountsOf(ana.userID)[1]?.accountID
  const chosenAfter = async (csrfToken: string) => {
    const { userID } = Object.assign(ana, { csrfToken })
    await ana.run('AccountQuery', { accountID: card, userID })
    // Loads the page anew and reads the first account ID in it, which shows what the host has
    // stored as the choice.
    return /"accountID":(\d+)/.exec((await ana.send('GET', '/')).text)?.[1]
  }
  const { csrfToken } = ana
  // The call without a token must come first, while the initial account is still selected. The
  // second call proves that the same query does change the choice when the token is there.
  expect(await chosenAfter('')).toBe(String(ana.accountID))
  expect(await chosenAfter(csrfToken)).toBe(String(card))
})

test("a page of another site can't send commands to /control", async () => {
  // Browsers send text/plain to another site without asking it first, so the host has to refuse
  // this type itself.
  const request = { method: 'POST', headers: { 'content-type': 'text/plain; application/json' }, body: '{}' }
  expect((await fetch(newClient().url('/control/records'), request)).status).toBe(415)
})

test.each([
  ['our own page', 'http://localhost:PORT', true],
  ['a phone app without an origin', undefined, true],
  ['a phone app with its own scheme', 'wallet://app', true],
  ['another port', 'http://localhost:1', false],
  ['another site', 'https://evil.example', false],
  ['a frame that hides its origin', 'null', false],
])('%s (%s) can open a socket: %s', async (_, origin, isOpened) => {
  const ana = await signedIn()
  const address = new URL(ana.url('/graphql/subscriptions'))
  // An undefined origin leaves the header out, while the text "null" is sent as it stands. PORT
  // becomes the port that the test host got.
  const headers = { cookie: ana.cookie, ...(origin && { origin: origin.replace('PORT', address.port) }) }
  const socket = new WebSocket(address, 'graphql-transport-ws', { headers })
  // A refused handshake raises `error`, so the promise settles either way.
  const opened = await new Promise((resolve) => {
    socket.on('open', () => resolve(true)).on('error', () => resolve(false))
  })
  socket.terminate()
  expect(opened).toBe(isOpened)
})
