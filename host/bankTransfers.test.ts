/*
 * Moves money between a user's account and her linked bank, in the steps that the host keeps
 * apart: begin, accept, and the later answer of the bank, which control triggers. The helpers of
 * start share one signed-in client and the first bank in her record. Balances are compared in
 * cents after each step, because a deposit and a withdrawal change them at different moments.
 */
import { expect, test } from 'vitest'
import { sumOf } from './records/Ledger.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, parts, signedIn } = startTestHost()

const start = async () => {
  const client = await signedIn()
  const { accountID, userID } = client
  const { ledger, users } = parts().records
  const bank = users.get(userID)?.banks[0]
  const begin = async (kind: 'deposit' | 'withdraw', changes: object = {}) => {
    // The sign follows the direction: a deposit is positive and a withdrawal negative.
    const amount = kind === 'deposit' ? 20.01 : -20.01
    const request = {
      accountID,
      amount,
      currencyCode: 'USD',
      partnerReference: bank?.userBankID,
      subType: 14,
    }
    return (await client.send('POST', `/server/wallet/${kind}`, { body: { ...request, ...changes } })).body
  }
  const end = async (kind: 'deposit' | 'withdraw', step: 'accept' | 'cancel', transId: number) =>
    (await client.send('PUT', `/server/wallet/${kind}/${step}`, { body: { transId, userId: userID } })).body
  const balance = () => ledger.centsOf(accountID, 'USD')
  return { balance, begin, end }
}

// The amounts are cents relative to the balance at the start. A deposit counts only when the bank
// has answered, but a withdrawal leaves on acceptance. It takes 2101 cents for 20.01 dollars, 100
// more than the amount, and a returned one gives all 2101 back.
test.each([
  { kind: 'deposit', sendBack: false, onItsWay: 0, after: 2001, state: 1 },
  { kind: 'deposit', sendBack: true, onItsWay: 0, after: 0, state: 3 },
  { kind: 'withdraw', sendBack: false, onItsWay: -2101, after: -2101, state: 1 },
  { kind: 'withdraw', sendBack: true, onItsWay: -2101, after: 0, state: 3 },
] as const)('a $kind moves the money only once (sent back: $sendBack)', async (transfer) => {
  const { after, kind, onItsWay, sendBack, state } = transfer
  const { balance, begin, end } = await start()
  const before = balance()
  const { transID } = (await begin(kind)).transaction
  expect(balance()).toBe(before)
  expect((await end(kind, 'accept', transID)).transaction.transStateID).toBe(2)
  expect(refusalOf(await end(kind, 'accept', transID))).toBe('transactionAlreadyComplete')
  expect(refusalOf(await end(kind, 'cancel', transID))).toBe('transactionAlreadyComplete')
  expect(balance()).toBe(before + onItsWay)
  await control('banks', { sendBack })
  // The second run asks for the opposite outcome and must change nothing, because the first has
  // already settled the transfer.
  await control('banks', { sendBack: !sendBack })
  expect(balance()).toBe(before + after)
  const { ledger, transactions } = parts().records
  expect(transactions.get(transID)?.transStateID).toBe(state)
  const holdings = ledger
    .holders()
    .map((holder) => ({ currencyCode: 'USD', cents: ledger.centsOf(holder, 'USD') }))
  // Every amount that one holder gains is lost by another, so the sum over all holders stays zero.
  expect(sumOf(holdings, 'USD')).toBe(0)
})

test('a bank transfer with a wrong account, currency, bank or amount is refused', async () => {
  const { begin, end } = await start()
  const { records } = parts()
  const { userID } = await signedIn()
  const card = records.accountsOf(userID)[1]
  // The last case has the wrong sign for a withdrawal.
  for (const [changes, key] of [
    [{ accountID: card?.accountID }, 'invalidAccountType'],
    [{ currencyCode: 'MXN' }, 'invalidCurrency'],
    [{ partnerReference: 1 }, 'partnerReference'],
    [{ amount: -1_000_000 }, 'fundsUnavailable'],
    [{ amount: 20 }, 'amount'],
  ] as const) {
    expect(refusalOf(await begin('withdraw', changes))).toBe(key)
  }
  const { transID } = (await begin('deposit')).transaction
  // The bank disappears between the two steps, so acceptance has to look it up again.
  records.changeUser(userID, { banks: [] })
  expect(refusalOf(await end('deposit', 'accept', transID))).toBe('partnerReference')
})
