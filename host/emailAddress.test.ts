/*
 * Follows a change of e-mail address from the request to the verified link, and checks who learns
 * what on the way. `change` asks for the new address, `mailedLink` reads the link from the outbox,
 * and `verify` opens it with the password. The outbox is the shared state: `verify` takes the
 * newest e-mail by default, so a test that needs an older link must save it before the next
 * change.
 */
import { beforeEach, expect, test } from 'vitest'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, newClient, parts, signedIn } = startTestHost()

// Removes the e-mails that other users get when the host starts.
beforeEach(() => parts().outbox.clear())

/**
 * `%` and `+` have a meaning in URLs, so this address fails wherever a link or path isn't encoded
 * properly.
 */
const address = 'ana.50%+bills@example.com'

/**
 * Gives the key of the refusal, or null when the change is accepted.
 */
const change = async (client: TestClient, newEmail = address, password = demoPassword) => {
  const body = { localesPreferred: ['es-MX'], newEmail, password, userId: client.userID }
  return refusalOf((await client.send('POST', '/server/user/change-email', { body })).body)
}

const mails = () => parts().outbox.messages()

/** The address and token of the newest mailed link. */
const mailedLink = () => {
  // Without a link in the newest e-mail, both values are empty strings.
  const [, email = '', token = ''] = /\/email\/(\S+)\/token\/(\S+)/.exec(mails()[0]?.body ?? '') ?? []
  return { email: decodeURIComponent(email), token }
}

/**
 * `given` comes last, so a test can replace one part of the link or the password. Unless a client
 * is passed, a new visitor who isn't signed in opens the link.
 */
const verify = async (given: object = {}, client?: TestClient) => {
  const visitor = client ?? (await newClient().visit())
  const variables = { appId: 1, isPhoneShell: false, password: demoPassword, ...mailedLink(), ...given }
  return refusalOf(await visitor.run('VerifyEmail', variables))
}

/**
 * Asks for French, so that an e-mail sent again can be told from the Spanish one that `change`
 * causes.
 */
const resend = async (client: TestClient, userID: number, email: string) => {
  const path = `/server/user/${userID}/send-email-verification/${encodeURIComponent(email)}`
  return (await client.send('POST', path, { body: { localesPreferred: 'fr-FR; q=1' } })).body
}

/**
 * Also sends the e-mail for the reset when the address is accepted, which a later test uses to get
 * its token.
 */
const canReset = async (email: string) => {
  const body = { appId: 1, email, method: 'email' }
  return refusalOf((await newClient().send('POST', '/server/user/forgot-password', { body })).body) === null
}

test('a new e-mail address replaces the old one once the mailed link and the password verify it', async () => {
  const ana = await signedIn()
  // Spaces and capitals are removed: the e-mail below goes to `address`.
  expect(await change(ana, ' Ana.50%+Bills@example.com ')).toBeNull()
  expect(mails().map(({ subject, to }) => [to, subject])).toEqual([
    [address, 'Verifica tu correo electrónico'],
    ['ana@example.com', 'Your email address was changed'],
  ])
  // While the change is pending, neither address can reset the password, but the old one still
  // signs in.
  expect(await canReset(address)).toBe(false)
  expect(await canReset('ana@example.com')).toBe(false)
  expect(await signedIn('ana@example.com')).toMatchObject({ userID: ana.userID })

  // These failed tries must not use up the link, because the same one succeeds below.
  expect(await verify({ password: 'wrong' })).toBe('invalidPassword')
  expect(await verify({ password: '' })).toBe('passwordRequired')
  expect(await verify({ email: 'ana@example.com' })).toBe('invalidToken')
  const link = mailedLink()
  const visitor = await newClient().visit()
  expect(await verify({}, visitor)).toBeNull()
  // Verifying also signs in the visitor who opened the link.
  expect(await visitor.run('CheckAuthentication')).toMatchObject({
    user: { id: ana.userID, profiles: { local: { email: { value: address, verified: true } } } },
  })
  expect(await canReset(address)).toBe(true)
  await expect(signedIn('ana@example.com')).rejects.toThrow('email')

  expect(await verify(link)).toBe('alreadyVerified')
  // Changes away from the address and back to it. The old link names the right address again, yet
  // it stays invalid.
  await change(ana, 'ana@example.com')
  await change(ana)
  expect(await verify(link)).toBe('invalidToken')
})

test("a verification link expires, ends with the next change of address, and can't reset the password", async () => {
  const ana = await signedIn()
  await canReset('ana@example.com')
  const [, resetToken] = /\/token\/(\S+)/.exec(mails()[0]?.body ?? '') ?? []
  await change(ana)
  const first = mailedLink()
  const newPassword = { password: 'Windy-Kitchen8', confirmPassword: 'Windy-Kitchen8', userId: ana.userID }
  // Neither token may reset the password: the first is for verification, and the second was
  // requested before the address changed.
  for (const token of [first.token, resetToken]) {
    const answer = await (await newClient().visit()).run('ResetPassword', { ...newPassword, token })
    expect(refusalOf(answer)).toBe('invalidToken')
  }
  // The reverse also holds: a token for a reset verifies no address.
  expect(await verify({ token: resetToken })).toBe('invalidToken')

  await change(ana, 'morales@example.com')
  expect(await verify(first)).toBe('invalidToken')
  await control('expire-links', { user: 'morales@example.com' })
  expect(await verify()).toBe('tokenExpired')
  // The new e-mail carries a fresh link, which the next `verify` picks up.
  expect(await resend(ana, ana.userID, 'morales@example.com')).toEqual({ success: true })
  expect(await verify()).toBeNull()
})

test('an e-mail address belongs to the user who verifies it first', async () => {
  const [ana, luis] = [await signedIn(), await signedIn('luis@example.com')]
  expect(await change(ana, 'luis@example.com')).toBe('newEmailExists')
  // Ana is refused, and the owner of the address is told about the attempt.
  expect(mails()[0]).toMatchObject({
    to: 'luis@example.com',
    subject: 'Someone tried to use your email address',
  })
  // Both users may wait for the same address. Luis verifies it first, which ends Ana's older link.
  await change(ana)
  const link = mailedLink()
  await change(luis)
  expect(await verify()).toBeNull()
  expect(await verify(link)).toBe('invalidToken')
})

test('requests for verification e-mails tell strangers nothing about an address, and are limited', async () => {
  const ana = await signedIn()
  const stranger = newClient()
  for (const email of ['ana@example.com', 'somebody@example.com']) {
    // The answer is the same for a known and an unknown address, though no e-mail goes out.
    expect(await resend(stranger, ana.userID, email)).toEqual({ success: true })
  }
  expect(mails()).toEqual([])
  // Only the address's owner learns that no e-mail was sent, because the address is verified.
  expect(await resend(ana, ana.userID, 'ana@example.com')).toEqual({ success: false })

  await change(ana)
  // Drops the e-mails from the change, so that the counts below cover just those sent again.
  parts().outbox.clear()
  expect(await resend(stranger, ana.userID, address)).toEqual({ success: true })
  expect(mails()[0]).toMatchObject({ to: address, subject: 'Confirmez votre adresse e-mail' })
  expect(mails().length).toBe(1)
  // The stranger keeps getting the same answer after the limit is reached; just the outbox shows
  // that sending stopped.
  for (let tries = 0; tries < 20; tries += 1) {
    expect(await resend(stranger, ana.userID, address)).toEqual({ success: true })
  }
  expect(mails().length).toBeLessThan(12)
  // The owner does learn that nothing was sent, and a further change of address is refused as
  // well.
  expect(await resend(ana, ana.userID, address)).toEqual({ success: false })
  expect(await change(ana, 'other@example.com')).toBe('rateLimitExceeded')
})
