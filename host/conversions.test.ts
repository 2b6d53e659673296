import { expect, test } from 'vitest'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, parts, signedIn } = startTestHost()

const start = async (email?: string) => {
  const client = await signedIn(email)
  const { accountID, userID } = client
  const ask = async (changes: object = {}) => {
    const conversion = { accountID, amount: 10.01, fromCurrencyCode: 'USD', toCurrencyCode: 'MXN' }
    return (await client.send('POST', '/server/wallet/convert', { body: { ...conversion, ...changes } })).body
  }
  const settle = async (step: 'accept' | 'cancel', transactionId: number) => {
    const body = { transactionId, userId: userID }
    return (await client.send('PUT', `/server/wallet/convert/${step}`, { body })).body
  }
  const balances = () => ['USD', 'MXN'].map((code) => parts().records.ledger.centsOf(accountID, code))
  return { ask, balances, settle }
}

test('both currencies move once, as quoted', async () => {
  const { ask, balances, settle } = await start()
  const [dollars = 0, pesos = 0] = balances()
  const { transaction } = await ask()
  expect(transaction).toMatchObject({ amount: -10.01, partnerResponseCodeID: '178.68', ratio: 17.85 })
  expect(balances()).toEqual([dollars, pesos])
  await settle('accept', transaction.transID)
  expect(refusalOf(await settle('accept', transaction.transID))).toBe('transactionAlreadyComplete')
  expect(balances()).toEqual([dollars - 1001, pesos + 17_868])
})

test('an expired or cancelled quote moves nothing', async () => {
  const { ask, balances, settle } = await start()
  const before = balances()
  const expired = (await ask()).transaction.transID
  await control('expire')
  expect((await settle('accept', expired)).transaction.transStateID).toBe(4)
  const cancelled = { transID: (await ask()).transaction.transID, transStateID: 6 }
  // The page reads the one, the client's scan the other.
  expect(await settle('cancel', cancelled.transID)).toMatchObject({
    transaction: cancelled,
    transactions: [cancelled],
  })
  expect(balances()).toEqual(before)
})

test('what cannot be changed is refused', async () => {
  const { ask } = await start()
  const card = parts().records.accountsOf((await signedIn()).userID)[1]
  for (const [changes, key] of [
    [{ accountID: card?.accountID }, 'CurrencyConversionNotAllowedForDebitCard'],
    [{ toCurrencyCode: 'USD' }, 'invalidToCurrency'],
    [{ toCurrencyCode: 'XXX' }, 'staleFXQuote'],
    [{ amount: 1_000_000 }, 'fundsUnavailable'],
    [{ amount: 0.01, fromCurrencyCode: 'MXN', toCurrencyCode: 'USD' }, 'belowMinimum'],
  ] as const) {
    expect(refusalOf(await ask(changes))).toBe(key)
  }
  expect(refusalOf(await (await start('carmen@example.com')).ask())).toBe('FxNotAllowedForMX')
})
