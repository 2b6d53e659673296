/*
 * Links bank accounts through the calls of a test host and follows them up to verification by two
 * trial deposits. The helper link sends a valid request that a test can change field by field, and
 * verify sends two amounts for a linked bank. The right amounts are known only from the message
 * that the host sends, so deposits reads them from there. The last test covers paycards, which are
 * requested first and arrive in a separate control step.
 */
import { expect, test } from 'vitest'
import { removeLinkedAccount } from './money/linkedAccounts.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, lastMessage, parts, signedIn } = startTestHost()

/**
 * The confirmation repeats the default number, not a changed one, so a test with another
 * accountNumber must also send confirmAccountNumber.
 */
const link = (client: TestClient, changes: object = {}) => {
  const numbers = { accountNumber: '0012345678', routingNum: '005550101' }
  const body = { ...numbers, accountType: 1, confirmAccountNumber: numbers.accountNumber, ...changes }
  return client.send('POST', '/server/wallet/account', { body })
}
const verify = (client: TestClient, bankID: number, [verifyAmount1, verifyAmount2]: readonly number[]) =>
  client.send('PUT', `/server/wallet/account/${bankID}/verify`, {
    body: { accountId: bankID, userId: client.userID, verifyAmount1, verifyAmount2 },
  })
/**
 * Reads the last message at the moment of the call, so it must run before another message replaces
 * it. A text with $0.07 and $0.12 gives [0.07, 0.12].
 */
const deposits = () => [...lastMessage().matchAll(/\$(0\.\d\d)/g)].map(([, amount]) => Number(amount))
/**
 * The pattern in deposits matches only amounts below one dollar, so 1 can't be right by chance.
 */
const wrong = [1, 1]

test("a linked bank account gets its bank's name, hides its number, and can't be linked twice", async () => {
  const ana = await signedIn()
  const lookup = (number: string) => ana.send('GET', `/server/wallet/account/bank/${number}`)
  expect((await lookup('005550101')).body).toEqual({ customerName: 'Harbor & Pine Credit Union' })
  expect(refusalOf((await lookup('123456789')).body)).toBe('invalidRoutingNumber')

  // The name in the request is ignored: the bank's name comes from its routing number.
  const { body } = await link(ana, { customerName: 'Another name' })
  expect(body).toMatchObject({ accountStatus: 5, customerName: 'Harbor & Pine Credit Union' })
  // Leaves out the leading zeros, so a number stored without them would be found too.
  expect(JSON.stringify([body, ...parts().records.trialDeposits])).not.toContain('12345678')
  // Another account type doesn't make it another account.
  expect(refusalOf((await link(ana, { accountType: 2 })).body)).toBe('isDuplicateAccount')
  const seeded = { accountNumber: '5550144417', confirmAccountNumber: '5550144417', routingNum: '000000518' }
  expect(refusalOf((await link(ana, seeded)).body)).toBe('isDuplicateAccount')
  // Duplicates are looked for per user, so Luis can link the number that Ana has already linked.
  expect((await link(await signedIn('luis@example.com'))).status).toBe(200)
})

test.each([
  [{ accountType: 3 }, 'accountType'],
  [{ routingNum: '5550101' }, 'invalidRoutingNumber'],
  [{ accountNumber: '123', confirmAccountNumber: '123' }, 'accountNumber'],
  [{ confirmAccountNumber: '12345678' }, 'confirmAccountNumber'],
])('linking a bank account with %j is refused', async (changes, key) => {
  expect(refusalOf((await link(await signedIn(), changes)).body)).toBe(key)
})

test('the trial deposits verify a bank in any order, but after three wrong tries only support can unlock it', async () => {
  const ana = await signedIn()
  const first = (await link(ana)).body
  // Luis can't verify Ana's bank, and his try isn't counted: she still gets two plain refusals
  // before the lock.
  expect(refusalOf((await verify(await signedIn('luis@example.com'), first.id, deposits())).body)).toBe(
    'accountId',
  )
  const refusals = []
  for (let tries = 0; tries < 3; tries += 1)
    refusals.push(refusalOf((await verify(ana, first.id, wrong)).body))
  expect(refusals).toEqual(['incorrectVerifyAmount', 'incorrectVerifyAmount', 'accountLocked'])
  // Once locked, even the right amounts are refused.
  expect(refusalOf((await verify(ana, first.id, deposits())).body)).toBe('accountLocked')

  // Removing the bank and linking it again must not give new tries, so the lock has to outlive the
  // linked account.
  removeLinkedAccount(parts(), first)
  const again = (await link(ana)).body
  expect(refusalOf((await verify(ana, again.id, deposits())).body)).toBe('accountLocked')
  await control('unlock-banks')
  expect((await verify(ana, again.id, deposits().reverse())).body).toMatchObject({ accountStatus: 1 })
})

test('a requested paycard arrives, and is inactive at first', async () => {
  const ana = await signedIn()
  const body = {
    employer: 'Juniper Lane Bakery',
    employerCity: 'Austin, Texas',
    payCardCoordinatorName: 'Nadia Flores',
    payCardCoordinatorEmail: ' Nadia@juniper.example ',
  }
  const path = '/server/wallet/account/paycard/link/request'
  expect((await ana.send('POST', path, { body })).status).toBe(200)
  await control('send-paycard')
  expect(parts().records.users.get(ana.userID)?.payCards.at(-1)).toMatchObject({
    accountStatus: 6,
    accountType: 3,
    customerName: 'Juniper Lane Bakery',
  })
})
