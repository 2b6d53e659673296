/*
 * Sends card requests to a test host and checks what it stores, refuses and renews. `ask` starts a
 * request and `poll` reads its state later; both act as the signed-in client that they are given.
 * Between these calls, `control('card', …)` sets the decision, so its place among the steps
 * matters.
 */
import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, parts, signedIn } = startTestHost()

/**
 * Months count from 0, so `dob` is 31 March 1990. Noon in UTC keeps that day in zones from UTC-12
 * to UTC+11.
 */
const request = {
  address: '418 Juniper Street, Apt 3, , San Antonio, TX 78207',
  dob: Date.UTC(1990, 2, 31, 12),
  ssn: '123456789',
}
/**
 * `changes` comes last, so that a test can replace even the client's own `userId`.
 */
const ask = (client: TestClient, changes: object = {}) =>
  client.run('RequestDebitCard', { ...request, userId: client.userID, ...changes }) as Promise<{
    error: never
    account: { accountID: number; accountStatusID: number; kycStatusInt: number; kycUrl: string }
  }>
const poll = (client: TestClient, retry: boolean) =>
  client.run('RequestDebitCardPoll', { processing: false, retry, userId: client.userID }) as ReturnType<
    typeof ask
  >

test('a user who requests a card again gets no second one', async () => {
  const [luis, ana] = [await signedIn('luis@example.com'), await signedIn()]
  const { account } = await ask(luis)
  expect((await ask(luis)).account).toEqual(account)
  // Counted before Ana's request, so the last check covers her request as well as the second one
  // by Luis.
  const before = parts().records.accounts.size
  expect((await ask(ana)).account).toMatchObject({ accountStatusID: 1 })
  // After a returned request, the user sends a new one for the same card.
  await control('card', { decision: 'return' })
  expect((await ask(luis)).account).toMatchObject({ accountID: account.accountID, accountStatusID: 3 })
  expect(parts().records.accounts.size).toBe(before)
})

// The last row changes nothing, so its refusal depends on the user alone.
test.each([
  ['luis@example.com', { ssn: '12345678' }, 'socialSecurityNumber'],
  ['luis@example.com', { dob: Date.now() }, 'dateOfBirth'],
  ['luis@example.com', { dob: Date.UTC(1890, 2, 31, 12) }, 'dateOfBirth'],
  ['luis@example.com', { address: '1 Elm Street' }, 'addressError'],
  ['luis@example.com', { userId: 1 }, 'userId'],
  ['carmen@example.com', {}, 'unavailableFeature'],
])('a card request of %s with %o is refused', async (email, changes, key) => {
  expect(refusalOf(await ask(await signedIn(email), changes))).toBe(key)
})

test('the user gets a new page for photos only after a refusal, and the old page then has no effect', async () => {
  const luis = await signedIn('luis@example.com')
  const { kycUrl } = (await ask(luis)).account
  // Before a refusal, `retry` must keep the page that the user may already have open.
  expect((await poll(luis, true)).account.kycUrl).toBe(kycUrl)
  await control('card', { decision: 'refuse' })
  expect((await poll(luis, false)).account).toMatchObject({ accountStatusID: 5 })
  const { account } = await poll(luis, true)
  expect(account).toMatchObject({ accountStatusID: 3, kycStatusInt: 1 })
  expect(account.kycUrl).not.toBe(kycUrl)
  // The late success of the old page leaves `kycStatusInt` at 1. The same call for the new page
  // moves it to 2.
  await luis.send('POST', `${new URL(kycUrl).pathname}/success`)
  expect((await poll(luis, false)).account.kycStatusInt).toBe(1)
  await luis.send('POST', `${new URL(account.kycUrl).pathname}/success`)
  expect((await poll(luis, false)).account.kycStatusInt).toBe(2)
})
