import { expect, test } from 'vitest'
import { errorKeyOf } from '../contract/ValidatedError.ts'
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

test('a conversion changes both balances once, by the quoted amounts', async () => {
  const { ask, balances, settle } = await start()
  const [dollars = 0, pesos = 0] = balances()
  const { transaction } = await ask()
  expect(transaction).toMatchObject({ amount: -10.01, partnerResponseCodeID: '175.99', ratio: 17.5823 })
  expect(balances()).toEqual([dollars, pesos])
  await settle('accept', transaction.transID)
  expect(refusalOf(await settle('accept', transaction.transID))).toBe('transactionAlreadyComplete')
  expect(balances()).toEqual([dollars - 1001, pesos + 17_599])
})

test.each([0.02, 0.03, 1, 100])('converting %d dollars and back never makes a profit', async (amount) => {
  const { ask, balances, settle } = await start()
  const [dollars = 0, pesos = 0] = balances()
  const there = (await ask({ amount })).transaction
  await settle('accept', there.transID)
  const back = { amount: Number(there.partnerResponseCodeID), fromCurrencyCode: 'MXN', toCurrencyCode: 'USD' }
  const { error, transaction } = await ask(back)
  if (error) return expect(errorKeyOf(error)).toBe('belowMinimum')
  await settle('accept', transaction.transID)
  const lost = dollars - (balances()[0] ?? 0)
  expect(balances()[1]).toBe(pesos)
  expect(lost).toBeGreaterThanOrEqual(Math.max(1, amount * 100 * 0.0297))
})

test('an expired or cancelled quote moves no money', async () => {
  const { ask, balances, settle } = await start()
  const before = balances()
  const expired = (await ask()).transaction.transID
  await control('expire')
  expect((await settle('accept', expired)).transaction.transStateID).toBe(4)
  const cancelled = { transID: (await ask()).transaction.transID, transStateID: 6 }
  // The page reads `transaction`, and the client's scan for old conversions reads `transactions`.
  expect(await settle('cancel', cancelled.transID)).toMatchObject({
    transaction: cancelled,
    transactions: [cancelled],
  })
  expect(balances()).toEqual(before)
})

test('a conversion with a wrong account, currency or amount is refused, and so is any in Mexico', async () => {
  const { ask } = await start()
  const card = parts().records.accountsOf((await signedIn()).userID)[1]
  for (const [changes, key] of [
    [{ accountID: card?.accountID }, 'CurrencyConversionNotAllowedForDebitCard'],
    [{ toCurrencyCode: 'USD' }, 'invalidToCurrency'],
    [{ toCurrencyCode: 'XXX' }, 'staleFXQuote'],
    [{ amount: 1_000_000 }, 'fundsUnavailable'],
    [{ amount: 0.01 }, 'belowMinimum'],
    [{ amount: 0.35, fromCurrencyCode: 'MXN', toCurrencyCode: 'USD' }, 'belowMinimum'],
  ] as const) {
    expect(refusalOf(await ask(changes))).toBe(key)
  }
  expect(refusalOf(await (await start('carmen@example.com')).ask())).toBe('FxNotAllowedForMX')
})
