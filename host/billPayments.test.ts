/*
 * Pays Mexican and United States bills through the calls of a test host and checks states,
 * refusals and balances. The helpers of start work for one signed-in user: buy and pay begin a
 * payment, and accept or cancel settles it by its transaction number. Money moves only on
 * acceptance, so refusals are tested in two places, when a payment begins and when the user
 * confirms it. Tests that move money compare the balances in cents, always as pesos first and
 * dollars second.
 */
import { expect, test } from 'vitest'
import { sumOf } from './records/Ledger.ts'
import { mexicanProduct } from './seed/billers.ts'
import { refusalOf, startTestHost } from './startTestHost.ts'

const { control, parts, signedIn } = startTestHost()

const start = async () => {
  const client = await signedIn()
  const { accountID, userID } = client
  const { ledger, savedBillers } = parts().records
  // The product decides the default amount: 120.50 pesos if the user may choose, otherwise its
  // fixed price. Payments are negative.
  const buy = async (service: string, product: string, changes: Record<string, unknown> = {}) => {
    const { allowUserAmount, amount, productID } = mexicanProduct(service, product)
    // Taken from the changes so that the confirmation follows a changed number. A test that needs
    // a mismatch sends confirmBillNumber itself.
    const { billNumber = '0041855501' } = changes
    const body = {
      accountID,
      amount: allowUserAmount ? -120.5 : -amount,
      billNumber,
      confirmBillNumber: billNumber,
      currencyCode: 'MXN',
      userId: userID,
      ...changes,
    }
    return (await client.send('POST', `/server/billpay/v2/${productID}/buy`, { body })).body
  }
  // Finds the biller among those the user has saved. The request needs both its number and its
  // type.
  const pay = async (name: string, changes: object = {}) => {
    const biller = savedBillers.get(userID)?.find(({ billerName }) => billerName === name)
    const { billerID, billerType: billerTypeID } = biller ?? {}
    const body = { amount: -60.25, billerID, billerTypeID, currencyCode: 'USD', memo: 'June', ...changes }
    return (await client.send('POST', `/server/billpay/v2/us/${userID}/pay`, { body })).body
  }
  // Settles the payments of buy and of pay alike. The method and the last part of the path must
  // fit together: PUT accepts and DELETE cancels.
  const settle = async (method: 'PUT' | 'DELETE', transactionId: number) => {
    const step = method === 'PUT' ? 'accept' : 'cancel'
    const body = { transactionId, userId: userID, countryCode: 'MX' }
    return (await client.send(method, `/server/billpay/v2/buy/${step}`, { body })).body
  }
  return {
    balances: () => ['MXN', 'USD'].map((code) => ledger.centsOf(accountID, code)),
    buy,
    pay,
    accept: (transID: number) => settle('PUT', transID),
    cancel: (transID: number) => settle('DELETE', transID),
  }
}
type Person = Awaited<ReturnType<typeof start>>

// The values of moved are cents in the order of balances, pesos and then dollars. The bill paid by
// check costs 61.75 for an amount of 60.25, so 1.50 comes on top.
test.each<{
  bill: string
  begin: (person: Person) => Promise<{ transaction: { transID: number } }>
  moved: number[]
}>([
  { bill: 'top-up', begin: ({ buy }) => buy('Celular Cumbre', 'Recarga de 100 pesos'), moved: [-100_00, 0] },
  { bill: 'Mexican bill', begin: ({ buy }) => buy('Luz del Valle', 'Recibo de luz'), moved: [-120_50, 0] },
  { bill: 'bill in the United States', begin: ({ pay }) => pay('Brightwell Electric'), moved: [0, -60_25] },
  { bill: 'bill paid by check', begin: ({ pay }) => pay('Magnolia Child Care'), moved: [0, -61_75] },
])('a $bill is paid once, when the user confirms it', async ({ begin, moved }) => {
  const person = await start()
  const before = person.balances()
  const { transID } = (await begin(person)).transaction
  // Beginning a payment leaves the money where it is.
  expect(person.balances()).toEqual(before)
  expect((await person.accept(transID)).transaction.transStateID).toBe(1)
  expect(refusalOf(await person.accept(transID))).toBe('transactionAlreadyComplete')
  expect(refusalOf(await person.cancel(transID))).toBe('transactionAlreadyComplete')
  expect(person.balances()).toEqual(before.map((cents, index) => cents + (moved[index] ?? 0)))
  const { ledger } = parts().records
  // Each currency must add up to zero by itself, or a gain in pesos could hide a loss in dollars.
  for (const currencyCode of ['MXN', 'USD']) {
    const holdings = ledger
      .holders()
      .map((holder) => ({ currencyCode, cents: ledger.centsOf(holder, currencyCode) }))
    expect(sumOf(holdings, currencyCode)).toBe(0)
  }
})

// These refusals come from the first step, so no transaction exists to confirm. The two large
// amounts show the order of the checks: 9,999.99 is within the daily limit and fails for lack of
// funds, while 10,000.01 is stopped by the limit.
test.each<[key: string, begin: (person: Person) => Promise<Parameters<typeof refusalOf>[0]>]>([
  ['invalidAmount', ({ buy }) => buy('Gas del Altiplano', 'Recibo de gas', { amount: -49.99 })],
  ['invalidAmount', ({ buy }) => buy('Celular Cumbre', 'Recarga de 100 pesos', { amount: -99 })],
  [
    'invalidPhoneOrReference',
    ({ buy }) => buy('Celular Cumbre', 'Recarga de 100 pesos', { billNumber: '818555' }),
  ],
  ['invalidPhoneOrReference', ({ buy }) => buy('Luz del Valle', 'Recibo de luz', { confirmBillNumber: '1' })],
  ['fundsUnavailable', ({ buy }) => buy('Luz del Valle', 'Recibo de luz', { amount: -9_999.99 })],
  ['above24HourLimit', ({ buy }) => buy('Luz del Valle', 'Recibo de luz', { amount: -10_000.01 })],
  ['aboveMaxAmount', ({ pay }) => pay('Brightwell Electric', { amount: -2500.01 })],
  ['billerID', ({ pay }) => pay('Brightwell Electric', { billerID: '31766' })],
])('a payment is refused with %s before the user can confirm it', async (key, begin) => {
  expect(refusalOf(await begin(await start()))).toBe(key)
})

// These payments begin normally and fail on acceptance. With isOrdered, the test must ask the host
// for the error first; the other errors follow from the bill itself.
test.each<{ key: string; bill: Parameters<Person['buy']>; isClosed?: true; isOrdered?: true }>([
  { key: 'minimumReferenceNumber', bill: ['Luz del Valle', 'Recibo de luz', { billNumber: '04185' }] },
  { key: 'thirdPartyOutage', bill: ['Gas La Lumbre', 'Recibo de gas'] },
  { key: 'thirdPartyOutage', bill: ['Ropa por Catálogo Amapola', 'Abono a tu crédito'], isClosed: true },
  { key: 'galileo error', bill: ['Luz del Valle', 'Recibo de luz'], isOrdered: true },
])('the error $key from $bill.0 cancels the payment', async ({ bill, isClosed, isOrdered, key }) => {
  const { accept, balances, buy } = await start()
  const before = balances()
  const { transID } = (await buy(...bill)).transaction
  if (isOrdered) await control('fail-bills', { error: key })
  const refusal = await accept(transID)
  expect(refusalOf(refusal)).toBe(key)
  // Without isClosed this expects undefined, so staleVendor must be set only for the closed
  // company.
  expect(refusal.error.details[0].context.staleVendor).toBe(isClosed)
  expect(refusalOf(await accept(transID))).toBe('transactionAlreadyCanceled')
  expect(balances()).toEqual(before)
})

test('a payment is refused if the same bill was just paid, or if the money has been spent', async () => {
  const { accept, balances, buy, cancel } = await start()
  const begin = async (billNumber: string, amount: number) =>
    (await buy('Luz del Valle', 'Recibo de luz', { billNumber, amount })).transaction.transID
  // The whole balance as a payment in pesos: 500,000 cents would give -5000.
  const all = -(balances()[0] ?? 0) / 100
  // Each payment has its own bill number, so the check for duplicates can't get in the way of the
  // one for funds.
  const waiting = await begin('0041855502', all)
  const cancelled = await begin('0041855503', -10)
  expect((await cancel(cancelled)).transaction.transStateID).toBe(6)
  await accept(await begin('0041855501', -10))
  // The duplicate can begin, and is refused only when it is confirmed.
  expect(refusalOf(await accept(await begin('0041855501', -10)))).toBe('duplicateTransactionFailure')
  expect(refusalOf(await accept(waiting))).toBe('fundsUnavailable')
  // Only one payment of 10 pesos has gone through, so exactly 1,000 cents are missing from the
  // start balance.
  expect(balances()[0]).toBe(-all * 100 - 10_00)
})
