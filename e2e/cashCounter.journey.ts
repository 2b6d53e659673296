import { expect, test } from 'vitest'
import { ledgerOf } from './balances'
import { fillCounter } from './fillCounter'
import { home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const pickUp = { path: '/wallet/withdraw/currency/MXN', submit: 'Submit', receipt: 'Withdrawal Order' }
const btsPickUp = { ...pickUp, path: '/wallet/withdraw/currency/MXN/details/type/207/2' }
const handIn = {
  path: '/wallet/deposit/currency/MXN/details/type/201/3',
  submit: 'Next',
  receipt: 'Deposit Order',
}

const pesos = async () => (await ledgerOf(control))[0]?.MXN ?? 0

const startAna = async () => {
  // Completes the orders that already wait for her at counters.
  await control('counters')
  return { app: await startApp({ user: 'ana' }), before: await pesos() }
}

test.each([
  { way: 'a cash pick-up', ...pickUp, total: '285.00', when: 'photo ID', waiting: -285_00, moved: -285_00 },
  { way: 'a BTS pick-up', ...btsPickUp, total: '285.00', when: 'photo ID', waiting: -285_00, moved: -285_00 },
  { way: 'a cash deposit', ...handIn, total: '285.00', when: 'Once you hand in', waiting: 0, moved: 250_00 },
])('$way: the confirmation shows all details, and the counter moves the money to the cent', async (way) => {
  const { app, before } = await startAna()
  await fillCounter(app, way.path)
  await app.press(way.submit)
  for (const fact of ['Confirm', way.total, 'Caja Monte Claro', 'Ana', way.when]) await app.sees(fact)
  expect(await pesos()).toBe(before)
  await control('next', { call: '*', effect: 'hold', always: true })
  await app.page.getByRole('button', { name: 'Confirm', exact: true }).dblclick()
  await app.sees('Transacting with a third party')
  await control('clear')
  await app.sees(way.receipt)
  await app.seesStatus('Pending')
  await app.sees(await app.sent(/reference number: (\d+)/))
  expect(await pesos()).toBe(before + way.waiting)
  await control('counters')
  await app.seesStatus('Complete')
  expect(await pesos()).toBe(before + way.moved)
})

test('if nobody picks up the cash, the user gets back the amount and the fee', async () => {
  const { app, before } = await startAna()
  await fillCounter(app, pickUp.path)
  await app.press('Submit')
  await app.press('Confirm')
  await app.seesStatus('Pending')
  await control('counters', { sendBack: true })
  await app.seesStatus('Rejected')
  await app.sees('We returned MX$285.00 to your account, fees included.')
  expect(await pesos()).toBe(before)
})

test('errors of the place appear on its step, and errors of the amount lead back to the amount', async () => {
  const { app } = await startAna()
  const { page } = app
  await fillCounter(app, pickUp.path, { amount: '250.50', place: 'Papelería El Faro' })
  await app.press('Submit')
  await app.sees('Destination branch does not allow cents.')
  await app.press('OK')
  await page.getByRole('option', { name: 'Caja Monte Claro' }).first().click()
  await control('next', { call: 'POST /server/wallet/withdraw', effect: 'refuse:above24HourLimit' })
  await app.press('Submit')
  await app.sees('Running total is over the 24 hour transaction cap.')
  await app.sees('Balance: MX$')
  expect(await page.getByLabel('Amount').inputValue()).toBe('250.50')
  await app.press('Next')
  await page.getByRole('option', { name: 'Caja Monte Claro', selected: true }).waitFor()
  await app.press('Submit')
  await app.sees('Confirm Withdrawal')
})

test('the user must choose a place', async () => {
  const { app } = await startAna()
  await app.goTo(pickUp.path)
  await app.enter(app.page.getByLabel('Amount'), '250.00')
  await app.page.getByRole('radio', { name: 'InpaMex' }).check({ force: true })
  await app.press('Next')
  await app.pressInDialog('OK')
  await app.press('Submit')
  await app.sees('Please select a cash pickup location.')
})

test.each([
  { way: 'Cancel stays on the receipt', button: 'Cancel', leadsTo: /\/wallet\/withdraw\/id\/\d+\/order$/ },
  { way: 'OK opens the form again', button: 'OK', leadsTo: /\/wallet\/withdraw\/currency\/MXN\/general$/ },
])('a closed place ends the withdrawal: $way', async ({ button, leadsTo }) => {
  const { app, before } = await startAna()
  await fillCounter(app, pickUp.path, { place: 'Ferretería Nopal' })
  await app.press('Submit')
  await app.press('Confirm')
  const dialog = app.page.getByRole('dialog', { name: 'Transaction Problem' })
  await dialog.getByText('Location is inactive.').waitFor()
  await dialog.getByRole('button', { name: button }).click()
  await dialog.waitFor({ state: 'detached' })
  await app.page.waitForURL(leadsTo)
  if (button === 'OK') {
    // The user only has to choose the place again.
    expect(await app.page.getByLabel('Amount').inputValue()).toBe('250.00')
    await app.press('Next')
    await app.page.getByRole('option', { name: 'Ferretería Nopal', selected: false }).first().waitFor()
    await app.press('Submit')
    await app.sees('Please select a cash pickup location.')
  }
  expect(await pesos()).toBe(before)
})

test('a withdrawal that BTS refuses is cancelled, and the receipt says why', async () => {
  const { app, before } = await startAna()
  await fillCounter(app, btsPickUp.path)
  await app.press('Submit')
  await control('fail-cash', { error: 'unableToProcess' })
  await app.press('Confirm')
  await app.sees('Unable to process your transaction.')
  await app.sees('Your order has been successfully canceled.')
  await app.seesStatus('Cancelled')
  expect(await pesos()).toBe(before)
})

test('an unconfirmed withdrawal can be cancelled on its receipt', async () => {
  const { app } = await startAna()
  await fillCounter(app, pickUp.path)
  await app.press('Submit')
  await app.sees('Confirm Withdrawal')
  // In another window, because leaving the confirmation would already cancel the withdrawal.
  const other = await startApp({ user: 'ana' })
  await other.goTo(app.path().replace('confirm', 'order'))
  await other.press('Cancel')
  await other.seesStatus('Cancelled')
  await other.press('Done')
  await other.waitForPath(home)
})
