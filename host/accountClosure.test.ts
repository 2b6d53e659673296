/*
 * Tests what closing an account does to sessions, to unfinished transactions, to the other users
 * in them and to the money that is left. begin creates a transaction and returns its ID, and
 * finish confirms or accepts it, so a transaction that only went through begin is still open when
 * close runs. The results are read from the host's records and outbox through parts.
 */
import { expect, test, vi } from 'vitest'
import type { AccountTransaction } from '../contract/generated/schema.ts'
import { demoPassword } from './seed/addUser.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, parts, signedIn } = startTestHost()

const close = async (client: TestClient, changes: object = {}) => {
  const body = { email: 'ana@example.com', password: demoPassword, ...changes }
  return refusalOf((await client.send('POST', '/server/user/closeAccount', { body })).body)
}

const begin = async (client: TestClient, path: string, body: object) => {
  // The bodies from between set userId to undefined. That overrides the value here, and
  // JSON.stringify then leaves the field out, so those requests name only the sender and the
  // receiver.
  const common = { accountID: client.accountID, currencyCode: 'USD', userId: client.userID }
  const answer = await client.send('POST', `/server/wallet/${path}`, { body: { ...common, ...body } })
  return (answer.body as { transaction: AccountTransaction }).transaction.transID
}

const finish = async (client: TestClient, path: string, transID: number) => {
  // The ID is sent under both names, so one helper serves all the paths used here.
  const body = { transId: transID, transactionId: transID, userId: client.userID }
  return refusalOf((await client.send('PUT', `/server/wallet/${path}`, { body })).body)
}

/** The fields for sending money to another user, and for requesting money from that user. */
const between = (from: TestClient, to: TestClient, toUserHandle: string) => ({
  send: { amount: 5, fromUserId: from.userID, toUserId: to.userID, toUserHandle, userId: undefined },
  ask: {
    amount: 7,
    fromUserHandle: toUserHandle,
    fromUserId: to.userID,
    toUserId: from.userID,
    userId: undefined,
  },
})

const stateOf = (transID: number) => parts().records.transactions.get(transID)?.transStateID
/**
 * Returning an empty array from flatMap drops the messages to other people.
 */
const mailsTo = (email: string) =>
  parts()
    .outbox.messages()
    .flatMap(({ subject, to }) => (to === email ? subject : []))

test("closing an account signs the user out everywhere, and the user can't sign in again", async () => {
  // These are two sessions of the same user, and both must end although only the first asks for
  // the closure.
  const [ana, other] = [await signedIn(), await signedIn()]
  expect(await close(ana, { email: 'luis@example.com' })).toBe('email')
  expect(await close(ana, { password: 'a guess' })).toBe('password')
  expect(await close(ana)).toBeNull()
  for (const client of [ana, other]) {
    expect(refusalOf(await client.run('CheckAuthentication'))).toBe('userArchived')
  }
  await expect(signedIn()).rejects.toThrow('userArchived')
})

test('closing an account cancels its unfinished transactions, and tells the other users', async () => {
  const [ana, luis] = [await signedIn(), await signedIn('luis@example.com')]
  const [fromAna, fromLuis] = [between(ana, luis, 'luis@example.com'), between(luis, ana, 'ana@example.com')]
  const asked = await begin(ana, 'request-money/v2', fromAna.ask)
  await finish(ana, 'request-money/confirm', asked)
  const askedOfAna = await begin(luis, 'request-money/v2', fromLuis.ask)
  await finish(luis, 'request-money/confirm', askedOfAna)
  const toAna = await begin(luis, 'transfer/v2', fromLuis.send)
  // This transfer is begun but never confirmed, so the other user must not hear of it.
  const secret = await begin(ana, 'transfer/v2', fromAna.send)
  // Clears the earlier mails, so that the ones counted below come from the closure.
  parts().outbox.clear()
  const push = vi.spyOn(parts().live, 'push')

  await close(ana)
  const told = JSON.stringify(push.mock.calls.filter(([userID]) => userID === luis.userID))
  push.mockRestore()
  // The colon and comma around the ID prevent partial matches: ":12," isn't found in ":123,".
  expect([asked, askedOfAna, toAna, secret].map((transID) => told.includes(`:${transID},`))).toEqual([
    true,
    true,
    true,
    false,
  ])
  expect([asked, askedOfAna, toAna, secret].map(stateOf)).toEqual([4, 4, 4, 6])
  expect(await finish(luis, 'transfer/accept', toAna)).toBe('transactionAlreadyCanceled')
  // The payer has a transaction of their own for the same request, and accepting it must fail as
  // well.
  const payerID = parts().records.transactions.get(asked)?.partnerTransactionID ?? 0
  expect(await finish(luis, 'request-money/accept', payerID)).toBe('transactionAlreadyCanceled')
  // The two requests account for the two mails about $7.00, and the transfer to the closed account
  // for the one about $5.00. The unconfirmed transfer adds none. Sorting makes the order of
  // sending irrelevant.
  expect(mailsTo('luis@example.com').sort()).toEqual([
    // This request is part of the first data.
    'Cancelled: $40.00 with Ana Lucía Morales',
    'Cancelled: $5.00 with Ana Lucía Morales',
    'Cancelled: $7.00 with Ana Lucía Morales',
    'Cancelled: $7.00 with Ana Lucía Morales',
  ])
})

test.each([
  ['has arrived', false],
  ['has been sent back', true],
])('the balance of a closed account is mailed to its owner after pending money %s', async (_, sendBack) => {
  const ana = await signedIn()
  const { ledger, users } = parts().records
  // Both transactions use the user's first bank, and both are still pending at the bank when the
  // account is closed.
  const bank = { partnerReference: users.get(ana.userID)?.banks[0]?.id, subType: 14 }
  await finish(ana, 'deposit/accept', await begin(ana, 'deposit', { ...bank, amount: 30 }))
  await finish(ana, 'withdraw/accept', await begin(ana, 'withdraw', { ...bank, amount: -20 }))
  // Adds up the dollar balances of all the user's accounts, in cents.
  const dollars = () =>
    parts()
      .records.accountsOf(ana.userID)
      .reduce((sum, { accountID }) => sum + ledger.centsOf(accountID, 'USD'), 0)
  const held = dollars()

  await close(ana)
  expect(mailsTo('ana@example.com')[0]).toBe('Your account is closed')
  await control('banks', { sendBack })
  // Nothing is paid out yet, because cash still waits at a counter.
  expect(dollars()).toBe(held + (sendBack ? 2100 : 3000))
  await control('counters', { sendBack })
  // If the money arrives, the deposit adds 3000 cents. If it is sent back, the deposit adds
  // nothing and the withdrawal of $20 returns 2100 cents. With 10000 cents held, the mail names
  // $130.00 or $121.00.
  const left = (held + (sendBack ? 2100 : 3000)) / 100
  const amount = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' }).format(left)
  expect(mailsTo('ana@example.com')).toContain(`We've mailed you ${amount}`)
  // The payout must leave zero in every currency of every account, not just in dollars.
  for (const { accountID } of parts().records.accountsOf(ana.userID)) {
    for (const currency of ledger.currenciesOf(accountID)) expect(ledger.centsOf(accountID, currency)).toBe(0)
  }
})

test("an account under review can't be closed", async () => {
  const ana = await signedIn()
  // The refusal leaves the account open, so the same request succeeds once the lock is released.
  await control('lock')
  expect(await close(ana)).toBe('ofacCollision')
  await control('lock', { release: true })
  expect(await close(ana)).toBeNull()
})
