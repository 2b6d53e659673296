import { expect, test } from 'vitest'
import { TRANS_STATE } from '../contract/enumerations'
import type { StoredTransaction } from '../host/records/Transactions'
import { ledgerOf } from './balances'
import { openVendor } from './openVendor'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const fill = async (app: App, fields: Readonly<Record<string, string>>) => {
  for (const [label, text] of Object.entries(fields)) await app.enter(label, text)
}

const twice = (label: string, number: string) => ({ [label]: number, [`Confirm ${label}`]: number })

const electricity = (number = '0041-8550 1') => ({
  'Price / Amount to pay': '120.50',
  ...twice('Bill Reference Number', number),
})

test.each<{
  bill: string
  vendor: readonly ['MX' | 'US', string]
  act: (app: App) => Promise<unknown>
  facts: string[]
  moved: { MXN: number; USD: number }
}>([
  {
    bill: 'airtime',
    vendor: ['MX', '100'],
    act: async (app) => {
      await app.press('Submit')
      await app.sees('Please select a valid product')
      await app.page.getByLabel('Select a product').selectOption('Recarga de 50 pesos')
      await fill(app, {
        ...twice('Mobile Number', '+52 1 818 555-0101'),
        'Confirm Mobile Number': '8185550102',
      })
      await app.press('Submit')
      await app.sees('Confirmation field is not the same')
      await fill(app, { 'Confirm Mobile Number': '+52 1 818-555-0101' })
    },
    facts: ['Celular Cumbre', 'Recarga de 50 pesos', '8185550101', 'MX$50.00'],
    moved: { MXN: -50_00, USD: 0 },
  },
  {
    bill: 'an electricity bill',
    vendor: ['MX', '140'],
    act: (app) => fill(app, electricity()),
    facts: ['Luz del Valle', '004185501', 'MX$120.50'],
    moved: { MXN: -120_50, USD: 0 },
  },
  {
    bill: 'a fine below the minimum of a tax',
    vendor: ['MX', '290'],
    act: async (app) => {
      const product = app.page.getByLabel('Select a product')
      await product.selectOption('Predial')
      await app.enter(app.page.locator('[name=amount]'), '50.00')
      await fill(app, twice('Bill Reference Number', '0055501'))
      await app.press('Submit')
      const complaint = app.page.getByText('Amount must be at least MX$100.00')
      await complaint.waitFor()
      await product.selectOption('Multas de tránsito')
      await complaint.waitFor({ state: 'detached' })
    },
    facts: ['Municipio de Montecillo', 'Multas de tránsito', '0055501', 'MX$50.00'],
    moved: { MXN: -50_00, USD: 0 },
  },
  {
    bill: 'a bill in the United States',
    vendor: ['US', '0031766'],
    act: (app) => fill(app, { 'Price / Amount to pay': '60.25' }),
    facts: ['Brightwell Electric', '5550 1427 09', '$60.25'],
    moved: { MXN: 0, USD: -60_25 },
  },
  {
    bill: 'a bill that is paid by check',
    vendor: ['US', '0071120'],
    act: (app) => fill(app, { 'Price / Amount to pay': '60.25', 'Memo (Optional)': 'June' }),
    facts: [
      'Magnolia Child Care',
      'Morning group 12',
      '"June"',
      '+$1.50',
      '$61.75',
      'take the company a few days',
    ],
    moved: { MXN: 0, USD: -61_75 },
  },
])('$bill is paid to the cent, and the confirmation and the receipt show its details', async (row) => {
  const app = await startApp({ user: 'ana' })
  const [before = { MXN: 0, USD: 0 }, card] = await ledgerOf(control)
  await openVendor(app, ...row.vendor)
  await row.act(app)
  await app.page.getByRole('button', { name: 'Submit' }).dblclick()
  await app.sees('Confirm Payment')
  for (const fact of row.facts) await app.sees(fact)
  expect(await ledgerOf(control)).toEqual([before, card])
  await app.page.getByRole('button', { name: 'Confirm' }).dblclick()
  await app.sees('Payment Order')
  await app.seesStatus('Complete')
  for (const fact of row.facts) await app.sees(fact)
  const after = { MXN: before.MXN + row.moved.MXN, USD: before.USD + row.moved.USD }
  expect(await ledgerOf(control)).toEqual([after, card])
  await app.press('Done')
  await app.waitForPath(home)
  await expect.poll(() => app.balance()).toBe(after.USD)
})

const reachConfirmation = async (app: App, vendorId = '140', fields: object = electricity()) => {
  await openVendor(app, 'MX', vendorId)
  await fill(app, { ...fields })
  await app.press('Submit')
  await app.sees('Confirm Payment')
}

test('if the host cancels a payment, the receipt shows the reason and no money moves', async () => {
  const app = await startApp({ user: 'ana' })
  const before = await ledgerOf(control)
  for (const [error, text] of [
    ['aboveMaxAmount', 'Amount is above allowed maximum.'],
    ['duplicateTransactionFailure', 'Duplicate bill payment - transaction cancelled.'],
    ['fundsUnavailable', 'You do not have enough money'],
    ['galileo error', 'Third party error, transaction cancelled'],
    ['minimumReferenceNumber', 'Correct reference number required.'],
    ['thirdPartyOutage', 'Third party outage - transaction cancelled.'],
  ] as const) {
    await reachConfirmation(app)
    await control('fail-bills', { error })
    await app.press('Confirm')
    await app.sees(text)
    await app.seesStatus('Cancelled')
    // Back opens the form, which still has what the user typed.
    await app.press('Back')
    const number = app.page.getByLabel('Bill Reference Number', { exact: true })
    await expect.poll(() => number.inputValue()).toBe('004185501')
    await app.press('Cancel')
    await app.waitForPath(home)
  }
  expect(await ledgerOf(control)).toEqual(before)
})

test('a payment is cancelled if the company is no longer available, and the receipt says so', async () => {
  const app = await startApp({ user: 'ana' })
  const fields = { 'Amount to pay (Min: MX$50.00)': '50.00', ...twice('Bill Reference Number', '550142') }
  await reachConfirmation(app, '279', fields)
  await app.press('Confirm')
  await app.sees('Vendor no longer available')
  await app.seesStatus('Cancelled')
})

test('after any other error the user can confirm again, and a lost answer pays only once', async () => {
  const app = await startApp({ user: 'ana' })
  const [before = { MXN: 0, USD: 0 }, card] = await ledgerOf(control)
  const call = 'PUT /server/billpay/v2/buy/accept'
  await reachConfirmation(app)
  await control('next', { call, effect: 'refuse:userUnverified' })
  await app.press('Confirm')
  await app.sees("This hasn't gone through. You can try again.")
  await control('next', { call, effect: 'drop' })
  await app.press('Confirm')
  await app.seesStatus('Complete')
  expect(await ledgerOf(control)).toEqual([{ ...before, MXN: before.MXN - 120_50 }, card])
})

test('the receipt and the cache show the final state of a bill, even if the host still calls it open', async () => {
  const app = await startApp({ user: 'ana' })
  const open = await app.openTransactions()
  await control('sockets', { refuse: true })
  await app.page.route('**/buy/accept*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    answer.transaction.transStateID = TRANS_STATE.INITIATED
    await route.fulfill({ response, json: answer })
  })
  await reachConfirmation(app)
  await app.press('Confirm')
  await app.seesStatus('Complete')
  await app.press('Done')
  await app.waitForPath(home)
  await app.page.unroute('**/buy/accept*')

  // The host refuses the payment for good, but leaves the transaction open.
  await control('next', { call: 'PUT /server/billpay/v2/buy/accept', effect: 'refuse:thirdPartyOutage' })
  await reachConfirmation(app)
  await app.press('Confirm')
  await app.sees('Third party outage - transaction cancelled.')
  await app.seesStatus('Cancelled')
  await app.page.reload()
  await app.seesStatus('Cancelled')
  await expect.poll(() => app.openTransactions()).toBe(open)
})

test('Back keeps what the user typed; Cancel ends the payment and clears the form', async () => {
  const app = await startApp({ user: 'ana' })
  const open = await app.openTransactions()
  await reachConfirmation(app)
  await app.press('Back')
  const number = app.page.getByLabel('Bill Reference Number', { exact: true })
  await expect.poll(() => number.inputValue()).toBe('004185501')
  await app.press('Submit')
  await app.sees('Confirm Payment')
  await app.press('Cancel')
  await app.waitForPath(home)
  await expect.poll(() => app.openTransactions()).toBe(open)
  await openVendor(app, 'MX', '140')
  expect(await number.inputValue()).toBe('')
})

test('a reloaded form still shows its company; the address of an unknown company opens the list', async () => {
  const app = await startApp({ user: 'ana' })
  await openVendor(app, 'US', '0031766')
  await app.page.reload()
  await app.sees('Brightwell Electric')
  await app.goTo('/wallet/pay-bills/vendor/nobody')
  await app.waitForPath('/wallet/pay-bills/general')
})

test("the card's account pays bills in the United States; Mexican bills need another account", async () => {
  const app = await startApp({ user: 'ana' })
  const [primary, card = { MXN: 0, USD: 0 }] = await ledgerOf(control)
  await app.press('Card')
  await app.page.getByRole('heading', { name: 'Card' }).waitFor()
  await openVendor(app, 'US', '0031766')
  await fill(app, { 'Price / Amount to pay': '10.00' })
  await app.press('Submit')
  await app.press('Confirm')
  await app.seesStatus('Complete')
  expect(await ledgerOf(control)).toEqual([primary, { ...card, USD: card.USD - 10_00 }])

  await app.press('Done')
  await app.goTo('/wallet/pay-bills/vendor/140')
  await app.pressInDialog('Submit')
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  await fill(app, electricity())
  await app.press('Submit')
  await app.sees('Confirm Payment')
})

test('the account on the screen pays the bill, even if another window has opened another account', async () => {
  const app = await startApp({ user: 'ana' })
  const [before = { MXN: 0, USD: 0 }, card] = await ledgerOf(control)
  await openVendor(app, 'US', '0031766')
  const other = await app.page.context().newPage()
  await other.goto(app.origin)
  await other.getByRole('button', { name: 'Card', exact: true }).click()
  await other.getByRole('heading', { name: 'Card' }).waitFor()
  await fill(app, { 'Price / Amount to pay': '10.00' })
  await app.press('Submit')
  await app.press('Confirm')
  await app.seesStatus('Complete')
  expect(await ledgerOf(control)).toEqual([{ ...before, USD: before.USD - 10_00 }, card])
})

test('a receipt still names a company that is no longer saved', async () => {
  const description = 'Pecan Street Piano Lessons'
  await control('every-kind')
  const { transactions } = (await control('records')) as { transactions: readonly StoredTransaction[] }
  const bill = transactions.find((one) => one.description === description)
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  await app.goTo(`/wallet/pay-bills/id/${bill?.transID}/order`)
  await app.sees('Payment Order')
  await app.sees(description)
})

test('a receipt that was opened during an outage names its company once the connection is back', async () => {
  const app = await startApp({ user: 'ana' })
  const { clock } = app.page
  await reachConfirmation(app)
  await app.press('Confirm')
  await app.seesStatus('Complete')
  await control('next', { call: 'GET /server/billpay/v2/products', effect: 'fail', always: true })
  await control('sockets', { refuse: true })
  await clock.install()
  await app.page.reload()
  await app.seesStatus('Complete')
  const unknown = app.page.getByText('Unknown Service')
  await expect.poll(() => clock.fastForward(8000).then(() => unknown.isVisible())).toBe(true)
  await control('clear')
  await clock.fastForward(8000)
  await app.sees('Recibo de luz')
})
