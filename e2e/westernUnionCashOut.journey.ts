import { expect, test } from 'vitest'
import { fillCashOut } from './fillCashOut'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const start = () => startApp({ edition: 'obrin', user: 'ana' })
const goToCounter = (sendBack = false) => control('counters', { edition: 'obrin.localhost', sendBack })

const confirm = async (app: App) => {
  await app.press('Confirm')
  await app.press('Agree')
}

/** In the receipt's line; the sign beside its headline has the same name. */
const seesStatus = ({ page }: App, status: string) =>
  page.getByText(status, { exact: true }).filter({ visible: true }).waitFor()

test('large amounts need a reason, an agreement and a code; the cash leaves with its charges', async () => {
  const app = await start()
  const before = await app.balance()
  await fillCashOut(app, '4,999.99')
  expect(await app.page.getByLabel('Transaction Reason').count()).toBe(0)
  await app.page.getByLabel('Message', { exact: true }).fill('Para sa tuition')
  await app.press('Back')
  await app.page.getByLabel('Amount').fill('5,000.00')
  await app.press('Next')
  await app.press('Next')
  await app.sees('Please select a relationship type')
  await app.sees('Transaction reason is required.')
  await app.page.getByLabel('Relationship To Receiver').selectOption('Family')
  await app.page.getByLabel('Transaction Reason').selectOption('Education / School Fee')
  await app.press('Next')
  await app.sees('Confirm Cash Out')
  for (const fact of ['₱5,000.00', '+₱140.00', '₱5,140.00', 'Luz', 'Para sa tuition']) await app.sees(fact)
  await confirm(app)
  await app.passCode()
  await app.sees('Cash Out Order')
  await seesStatus(app, 'Pending')
  await goToCounter()
  await seesStatus(app, 'Complete')
  await app.press('Done')
  await app.waitForPath(home)
  await expect.poll(() => app.balance()).toBe(before - 5_140_00)
})

test('cash paid at a counter waits there, whoever leaves and whichever answer gets lost', async () => {
  const app = await start()
  const before = await app.balance()
  await fillCashOut(app, `${(before + 1) / 100}`)
  const forced = app.page.getByRole('checkbox', { name: /Charges must be paid in person/ })
  expect(await forced.isChecked()).toBe(true)
  expect(await forced.isDisabled()).toBe(true)
  await app.press('Back')
  await app.page.getByLabel('Amount').fill('1,000.00')
  await app.press('Next')
  await app.page.getByRole('checkbox', { name: 'Pay charges at local Western Union' }).check({ force: true })
  await app.press('Next')
  await app.sees('Confirm Cash Out')
  await app.sees('Bring cash and valid ID.')
  for (const effect of ['drop', 'hold']) {
    await control('next', { call: 'PUT /server/obrin-wu2/withdraw/accept', effect })
  }
  await confirm(app)
  await app.sees('Cash Out Order')
  await app.sees('Bring cash and valid ID.')
  await app.press('Done')
  await app.waitForPath(home)

  await app.page.getByText('₱1,000.00').first().click()
  await app.sees('Confirm Cash Out')
  expect(await app.page.getByRole('button', { name: 'Confirm', exact: true }).count()).toBe(0)
  await goToCounter()
  await seesStatus(app, 'Pending')
  await goToCounter()
  await seesStatus(app, 'Complete')
  // The repeat of the confirmation gets its first answer, which tells of the time before the counter.
  const lateAnswer = app.page.waitForResponse(/withdraw\/accept/)
  await control('clear')
  await (await lateAnswer).finished()
  await app.page.waitForTimeout(300)
  await seesStatus(app, 'Complete')
  await app.press('Done')
  expect(await app.balance()).toBe(before)
})

test('a quote that ran out says so and moves nothing', async () => {
  const app = await start()
  const before = await app.balance()
  await fillCashOut(app, '1,000.00')
  await app.press('Next')
  await app.sees('Confirm Cash Out')
  await control('expire', { edition: 'obrin.localhost' })
  await confirm(app)
  await app.sees('this transaction failed due to exceeding the time limit')
  await app.press('OK')
  await app.press('Done')
  expect(await app.balance()).toBe(before)
})

test('Western Union wants to know more, and nothing that was typed is lost', async () => {
  const app = await start()
  await fillCashOut(app, '1,000.00')
  await app.page.getByLabel('Relationship To Receiver').selectOption('Purchaser / Seller')
  await app.page.getByLabel('Promo Code').fill('FREE')
  await app.press('Next')
  await app.sees('Invalid Promo Code')
  await app.page.getByLabel('Promo Code').fill('PAMILYA')
  await app.press('Next')
  await app.sees('WU needs a transaction reason to be supplied')
  await app.page.getByLabel('Transaction Reason').selectOption('Gift')
  await app.press('Next')
  await app.sees('Confirm Cash Out')
  await app.sees('+₱30.00')
})
