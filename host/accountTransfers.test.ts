/*
 * Runs transfers between two accounts of one user through the calls of a test host and checks the
 * answers against the ledger. Each test begins with start, which signs in the demo user and binds
 * the request and balance helpers to her accounts. A transfer takes two steps: ask starts it and
 * gets both sides back, then settle confirms it by a transaction number. Balances are read in
 * cents straight from the ledger, so a test sees whether money really moved.
 */
import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'
import type { TestClient } from './TestClient.ts'

const { control, parts, signedIn } = startTestHost()

const path = '/server/wallet/subaccount/transfer'

/** The demo user with her primary account and her card. */
const start = async () => {
  const ana = await signedIn()
  const accounts = parts().records.accountsOf(ana.userID)
  // The order of accountsOf sets the direction: the first account pays and the second receives.
  const [fromAccount = 0, toAccount = 0] = accounts.map(({ accountID }) => accountID)
  const ask = async (changes: object = {}) => {
    const body = {
      amount: 12.34,
      currencyCode: 'USD',
      fromAccount,
      toAccount,
      userId: ana.userID,
      ...changes,
    }
    return (await ana.send('POST', path, { body })).body
  }
  const balances = () => [fromAccount, toAccount].map((id) => parts().records.ledger.centsOf(id, 'USD'))
  return { ana, ask, balances, fromAccount, toAccount }
}

const settle = async (client: TestClient, step: 'accept' | 'cancel', transactionId: number) =>
  (await client.send('PUT', `${path}/${step}`, { body: { transactionId, userId: client.userID } })).body

test('a transfer changes the balances of both accounts together, and only once', async () => {
  const { ana, ask, balances } = await start()
  const [from = 0, to = 0] = balances()
  const [paying, receiving] = (await ask()).transactions
  expect([paying.amount, receiving.amount]).toEqual([-12.34, 12.34])
  // Starting a transfer reserves nothing, so both balances stay as they were until it is
  // confirmed.
  expect(balances()).toEqual([from, to])

  // Only the paying side can be confirmed. The number of the receiving side is refused.
  expect(refusalOf(await settle(ana, 'accept', receiving.transID))).toBe('userId')
  const accepted = await settle(ana, 'accept', paying.transID)
  expect(accepted.transactions).toMatchObject([{ transStateID: 1 }, { transStateID: 1 }])
  expect(refusalOf(await settle(ana, 'accept', paying.transID))).toBe('transactionAlreadyComplete')
  expect(balances()).toEqual([from - 1234, to + 1234])
})

test('the second of two transfers is refused if the balance covers only one', async () => {
  const { ana, ask, balances } = await start()
  const [from = 0, to = 0] = balances()
  // The balance is in cents and the request in dollars, hence the division. Both transfers can
  // start because the first has moved nothing yet, so the funds must be checked again on
  // confirmation.
  const [first, second] = [await ask({ amount: from / 100 }), await ask({ amount: from / 100 })]
  await settle(ana, 'accept', first.transactions[0].transID)
  expect(refusalOf(await settle(ana, 'accept', second.transactions[0].transID))).toBe('fundsUnavailable')
  expect(balances()).toEqual([0, from + to])
})

test('a transfer with a wrong account, currency or amount is refused', async () => {
  const { ask, fromAccount, toAccount } = await start()
  const luis = await signedIn('luis@example.com')
  // The EUR case swaps the accounts, because a card that receives anything but USD is refused for
  // its currency before the funds are checked.
  for (const [changes, key] of [
    [{ toAccount: luis.accountID }, 'userId'],
    [{ fromAccount: luis.accountID }, 'userId'],
    [{ toAccount: fromAccount }, 'isSameAccount'],
    [{ currencyCode: 'MXN' }, 'incompatibleCurrency'],
    [{ currencyCode: 'EUR', fromAccount: toAccount, toAccount: fromAccount }, 'fundsUnavailable'],
    [{ amount: 1_000_000 }, 'fundsUnavailable'],
    [{ amount: -5 }, 'amount'],
    [{ amount: 0.001 }, 'amount'],
  ] as const) {
    expect(refusalOf(await ask(changes))).toBe(key)
  }
})

test('a late confirmation or an error of the card processor cancels the transfer in both accounts', async () => {
  const { ana, ask, balances } = await start()
  const before = balances()
  const late = (await ask()).transactions[0].transID
  await control('expire')
  // A late confirmation isn't refused: it answers with both sides in their cancelled state.
  expect((await settle(ana, 'accept', late)).transactions).toMatchObject([
    { transStateID: 4 },
    { transStateID: 4 },
  ])

  const failing = (await ask()).transactions[0].transID
  await control('fail-cards')
  expect(refusalOf(await settle(ana, 'accept', failing))).toBe('galileo error')
  // The processor's error has already cancelled the transfer, so another try gets a different
  // refusal.
  expect(refusalOf(await settle(ana, 'accept', failing))).toBe('transactionAlreadyCanceled')
  expect(balances()).toEqual(before)
})
