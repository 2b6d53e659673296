/*
 * Changes a user's mobile number through a test host and checks what the old and the new number
 * are good for before and after the code is confirmed. A test usually calls `change`, which reads
 * the code from the newest message, and passes that code to `confirm`. The outcome is then
 * observed from outside: by password reset, by user search, by sign-in or in the stored profile.
 * `ana` is signed in anew before each test, and tests that need a rival for a number sign in
 * `luis` as well.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ValidatedError } from '../contract/ValidatedError.ts'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, lastMessage, newClient, parts, signedIn } = startTestHost()
/**
 * The stored form of '(210) 555-0177': the calling code 1, then the ten digits without
 * punctuation.
 */
const phone = '12105550177'
let ana: TestClient
beforeEach(async () => {
  ana = await signedIn()
})

const change = async (client: TestClient, newPhoneNumber = '(210) 555-0177', password = demoPassword) => {
  const body = {
    localesPreferred: ['es-MX; q=1,en; q=0.98'],
    newPhoneCountryCallingCode: '1',
    newPhoneNumber,
    password,
    userId: client.userID,
  }
  const answer = await client.send('POST', '/server/user/change-phone', { body })
  // The message is read right after the request, before another one can replace it. If the change
  // was refused, the newest message may be an older one, so only `refusal` means something then.
  return { code: /\d{6}/.exec(lastMessage())?.[0] ?? '', refusal: refusalOf(answer.body) }
}
/**
 * Returns null on success, otherwise the error key. After a change to another number, `of` must
 * name that number.
 */
const confirm = async (client: TestClient, code: string, of = phone) =>
  refusalOf(await client.run('ConfirmMobileCode', { code, phone: of, userId: client.userID }))
const phoneOf = ({ userID }: TestClient) => parts().records.users.get(userID)?.profiles.local.phone

/** Whether a text message to the number can reset the password, and whether other users find the user by the number. */
const countsAsProved = async (sender: TestClient, of = phone) => {
  // The reset is requested by a visitor who isn't signed in, while the search needs a signed-in
  // user other than the owner. The result keeps this order: [reset, search].
  const visitor = await newClient().visit()
  const reset = await visitor.send('POST', '/server/user/forgot-password', {
    body: { method: 'phone', phone: of },
  })
  const find = await sender.send('GET', '/server/user/find', { query: { handle: of } })
  return [refusalOf(reset.body), refusalOf(find.body)].map((refusal) => refusal === null)
}

test('a new number is verified by the code that is sent to it, and the code works once', async () => {
  const luis = await signedIn('luis@example.com')
  const { code } = await change(ana)
  expect(lastMessage()).toContain('tu código es')
  expect(await countsAsProved(luis)).toEqual([false, false])

  // A wrong guess doesn't use up the code, since the right one is still accepted on the next line.
  expect(await confirm(ana, 'none')).toBe('tokenInvalid')
  expect(await confirm(ana, code)).toBeNull()
  expect(await countsAsProved(luis)).toEqual([true, true])
  expect(await confirm(ana, code)).toBe('tokenInvalid')
})

test('a code works only for its own number and purpose, and expires', async () => {
  const { code: former } = await change(ana)
  // The second change makes the first code useless for both numbers: the first number is no longer
  // the one to verify, and the second has a code of its own.
  await change(ana, '210 555 0178')
  expect(await confirm(ana, former)).toBe('tokenInvalid')
  expect(await confirm(ana, former, '12105550178')).toBe('tokenInvalid')

  await ana.run('SendUserAuthenticationCode', { key: 'high-risk-transaction', userID: ana.userID })
  const [other = ''] = /\d{6}/.exec(lastMessage()) ?? []
  expect(await confirm(ana, other, '12105550178')).toBe('tokenInvalid')

  const { code } = await change(ana)
  // An expired code has its own error key, so it can be told apart from a wrong one.
  await control('expire')
  expect(await confirm(ana, code)).toBe('tokenExpired')
})

test('a password reset that was begun with the old number ends when the number is changed', async () => {
  const visitor = await newClient().visit()
  const body = { method: 'phone', phone: '12105550101' }
  await visitor.send('POST', '/server/user/forgot-password', { body })
  const [code = ''] = /\d{6}/.exec(lastMessage()) ?? []
  const variables = { code, phone: body.phone, userId: ana.userID }
  const { token } = (await visitor.run('PasswordForgotPhoneCodeSubmit', variables)) as { token: string }
  // The change alone ends the reset. The new number isn't confirmed here, yet the token that was
  // issued before is refused.
  await change(ana)

  const passwords = { password: 'Windy-Kitchen8', confirmPassword: 'Windy-Kitchen8' }
  expect(refusalOf(await visitor.run('ResetPassword', { ...passwords, token, userId: ana.userID }))).toBe(
    'invalidToken',
  )
  const [, notice] = parts().outbox.messages()
  expect(notice).toMatchObject({ to: 'ana@example.com', subject: 'Your mobile number was changed' })
})

// In order: the number that the user already has, a number that is taken, and one that is too
// short.
test.each([
  ['210.555.0101', 'newPhone'],
  ['210 555 0121', 'newPhoneExists'],
  ['555', 'newPhoneNumber'],
])('changing the number to %s returns the error %s', async (number, key) => {
  expect(await change(ana, number)).toMatchObject({ refusal: key })
})

test('a number that two users have entered belongs to the one who verifies it', async () => {
  const luis = await signedIn('luis@example.com')
  await change(ana)
  const { code } = await change(luis)
  expect(await confirm(luis, code)).toBeNull()
  // Ana's entry was never verified, so it is emptied when Luis confirms. An unverified entry
  // doesn't block others, but a verified one does, as her next attempt shows.
  expect(phoneOf(ana)).toMatchObject({ value: '', verified: false })
  expect(phoneOf(luis)).toMatchObject({ value: phone, verified: true })
  expect((await change(ana)).refusal).toBe('newPhoneExists')
})

test("verifying one number gives the user no new guesses at another number's code", async () => {
  await change(ana)
  // Four wrong guesses here and one after the detour make five, so the sixth is refused. If
  // verifying the other number reset the count, that last guess would be only the second.
  for (let guesses = 0; guesses < 4; guesses += 1) await confirm(ana, 'guess')
  const own = '12105550178'
  expect(await confirm(ana, (await change(ana, own)).code, own)).toBeNull()
  await change(ana)
  expect(await confirm(ana, 'guess')).toBe('tokenInvalid')
  expect(await confirm(ana, 'guess')).toBe('rateLimitExceeded')
})

test('the number of codes that a user can request is limited, and changes of the number count too', async () => {
  await change(ana)
  const request = () =>
    ana.run('RequestMobileCode', { localesPreferred: 'en', phone, userId: ana.userID }).then(refusalOf)
  const sentBefore = parts().outbox.messages().length
  for (let tries = 0; tries < 20; tries += 1) await request()
  expect(parts().outbox.messages().length - sentBefore).toBeLessThan(10)
  expect(await request()).toBe('rateLimitExceeded')
  // This number would otherwise give 'newPhoneExists', so the limit is reported first.
  expect((await change(ana, '210 555 0121')).refusal).toBe('rateLimitExceeded')
})

const former = '12105550101'

/** Signs in with the first number. Returns the user's id, or the error key. */
const signInByFormer = async (password = demoPassword) => {
  const variables = { appId: 1, handle: '1-210 555 0101', password, type: 'PHONE' }
  const answer: { error: ValidatedError | null; user: { id: number } } = await (
    await newClient().visit()
  ).run('SignIn', variables)
  // A string is an error key and a number is a user's id, so one comparison shows both success and
  // whose account was opened.
  return refusalOf(answer) ?? answer.user.id
}

test('a user whose mistyped new number was verified by its owner can sign in with the old number', async () => {
  const luis = await signedIn('luis@example.com')
  // Two unverified changes in a row: the old number must outlast both, not just the latest one.
  await change(ana, '210 555 0178')
  await change(ana)
  await confirm(luis, (await change(luis)).code)
  expect(phoneOf(ana)?.value).toBe('')
  expect(await signInByFormer()).toBe(ana.userID)
  // The old number still opens the account with the password, but it no longer resets the password
  // or leads others to the user. Returning to it takes a new code.
  expect(await countsAsProved(luis, former)).toEqual([false, false])

  const { code } = await change(ana, former)
  expect(await countsAsProved(luis, former)).toEqual([false, false])
  expect(await confirm(ana, code, former)).toBeNull()
  expect(await countsAsProved(luis, former)).toEqual([true, true])
})

test('wrong passwords with the old number count toward the sign-in limit', async () => {
  await change(ana)
  for (let guesses = 0; guesses < 5; guesses += 1) expect(await signInByFormer('a guess')).toBe('password')
  // This is the same sign-in that succeeded before the test, so guesses made with the old number
  // use up the account's limit.
  await expect(signedIn()).rejects.toThrow('rateLimitExceededHour')
})

test.each<[string, () => Promise<unknown>]>([
  [
    'the new one is verified',
    async () => confirm(ana, (await change(ana, '210 555 0178')).code, '12105550178'),
  ],
  [
    'the account is closed',
    () =>
      ana.send('POST', '/server/user/closeAccount', {
        body: { email: 'ana@example.com', password: demoPassword },
      }),
  ],
])('the user can sign in with the old number until %s', async (_, end) => {
  await change(ana)
  expect(await signInByFormer()).toBe(ana.userID)
  await end()
  expect(await signInByFormer()).toBe('phone')
})

test('an old number goes to another user only after that user has verified it', async () => {
  const luis = await signedIn('luis@example.com')
  await change(ana)
  const { code } = await change(luis, former)
  // Both users have the same password, so the returned id shows which of them the number leads to.
  expect(await signInByFormer()).toBe(ana.userID)
  await confirm(luis, code, former)
  expect(await signInByFormer()).toBe(luis.userID)
})
