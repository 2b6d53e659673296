import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { parts, signedIn } = startTestHost()

const twoPeople = async () => [await signedIn('ana@example.com'), await signedIn('luis@example.com')] as const

const ask = (asker: TestClient, payer: TestClient, changes: object = {}) =>
  asker.send('POST', '/server/wallet/request-money/v2', {
    body: {
      accountID: asker.accountID,
      amount: 12.34,
      currencyCode: 'USD',
      fromUserHandle: 'luis@example.com',
      fromUserId: payer.userID,
      message: 'Bus',
      toUserId: asker.userID,
      ...changes,
    },
  })

const act = (client: TestClient, action: string, transactionId: number, more: object = {}) =>
  client.send('PUT', `/server/wallet/request-money/${action}`, {
    body: { transactionId, userId: client.userID, ...more },
  })

const centsOf = (...people: readonly TestClient[]) =>
  people.map(({ accountID }) => parts().records.ledger.centsOf(accountID, 'USD'))

test('a request reaches the payer after its confirmation, and moves money when the payer accepts', async () => {
  const [ana, luis] = await twoPeople()
  const before = centsOf(ana, luis)
  const { transID, partnerTransactionID: payerID } = (await ask(ana, luis)).body.transaction
  expect(refusalOf((await act(luis, 'accept', payerID)).body)).toBe('userId')

  expect((await act(ana, 'confirm', transID)).body.transaction).toMatchObject({
    amount: 12.34,
    transStateID: 2,
  })
  // The user who requests the money can't answer for the other one, and the payer can't cancel the request.
  for (const [client, action, id] of [
    [ana, 'accept', transID],
    [ana, 'accept', payerID],
    [ana, 'reject', transID],
    [luis, 'cancel', payerID],
  ] as const) {
    expect(refusalOf((await act(client, action, id)).body)).toBe('userId')
  }
  expect(centsOf(ana, luis)).toEqual(before)

  const accepted = (await act(luis, 'accept', payerID)).body.transaction
  expect(accepted).toMatchObject({ amount: -12.34, transStateID: 1 })
  for (const [client, action, id] of [
    [luis, 'accept', payerID],
    [luis, 'reject', payerID],
    [ana, 'cancel', transID],
  ] as const) {
    expect(refusalOf((await act(client, action, id)).body)).toBe('transactionAlreadyComplete')
  }
  expect(centsOf(ana, luis)).toEqual([(before[0] ?? 0) + 1234, (before[1] ?? 0) - 1234])
})

test('both users see why a request was rejected', async () => {
  const [ana, luis] = await twoPeople()
  const { transID, partnerTransactionID: payerID } = (await ask(ana, luis)).body.transaction
  await act(ana, 'confirm', transID)
  await act(luis, 'reject', payerID, { rejectionMessage: 'Paid on Monday' })
  for (const id of [transID, payerID]) {
    expect(parts().records.transactions.get(id)).toMatchObject({
      transStateID: 3,
      partnerResponseMessage: 'Paid on Monday',
      rejectionMessage: 'Paid on Monday',
    })
  }
})

test("users can request more money than the payer has, but the payer can't pay it", async () => {
  const [ana, luis] = await twoPeople()
  const { transID, partnerTransactionID: payerID } = (await ask(ana, luis, { amount: 9000 })).body.transaction
  await act(ana, 'confirm', transID)
  expect(refusalOf((await act(luis, 'accept', payerID)).body)).toBe('fundsUnavailable')
})

test.each([
  ['with three decimals', { amount: 1.234 }, 'amount'],
  ['in an unknown currency', { currencyCode: '$' }, 'currencyCode'],
  ["in another user's name", { toUserId: 1 }, 'userId'],
  ["into another user's account", { accountID: 1 }, 'userId'],
  ["from a payer with another user's e-mail address", { fromUserHandle: 'teresa@example.com' }, 'userId'],
  ['from the same user', { fromUserHandle: 'ana@example.com' }, 'fromUserEmail'],
])('a request for money %s is refused', async (_, changes, key) => {
  const answer = await ask(...(await twoPeople()), changes)
  expect([answer.status, refusalOf(answer.body)]).toEqual([400, key])
})
