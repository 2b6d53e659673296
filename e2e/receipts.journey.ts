import { expect, test } from 'vitest'
import { faultsOf } from './faultsOf'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const sendMoney = async (app: App) => {
  await app.sendMoney({ to: 'luis@example.com', amount: '12.50', message: 'Bus' })
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
}

test('a receipt keeps its address if it is archived, older than the first page of transactions, or both', async () => {
  const app = await startApp({ user: 'ana' })
  await sendMoney(app)
  const path = app.path()
  const reload = async () => {
    await app.page.reload()
    await app.sees('"Bus"')
    await app.sees('Send Money Receipt')
    expect(app.path()).toBe(path)
  }

  await app.press('Archive')
  await app.sees('Transaction archived')
  await app.sees('Send Money Receipt')
  await reload()

  await app.press('Unarchive')
  await app.sees('Transaction unarchived')
  await control('transactions', { count: 25 })
  await reload()
  await app.press('Archive')
  await app.sees('Transaction archived')
  await reload()
})

test('a receipt in Mexico links to the clause on refunds', async () => {
  const app = await startApp({ user: 'carmen' })
  await app.page
    .getByRole('link', { name: /Gas del Altiplano/ })
    .first()
    .click()
  await app.page.getByRole('link', { name: 'Refund Procedures' }).click()
  const clause = app.page.getByRole('heading', { name: 'PROCEDIMIENTO DE REEMBOLSO' })
  await expect.poll(async () => (await clause.boundingBox())?.y).toBeGreaterThanOrEqual(0)
  await expect.poll(async () => (await clause.boundingBox())?.y).toBeLessThan(400)
})

test('a receipt already shows its heading while it loads', async () => {
  const app = await startApp({ user: 'ana' })
  await sendMoney(app)
  await control('transactions', { count: 25 })
  await control('next', { call: 'TransactionsComplete', effect: 'hold', always: true })
  await app.page.reload()
  await app.page.getByRole('heading', { name: 'Receipt', exact: true }).waitFor()
  await control('clear')
  await app.sees('Send Money Receipt')
  expect(await faultsOf(app)).toEqual([])
})

test('the address of an unknown receipt opens the dashboard', async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  await app.page.goto(`${app.origin}/wallet/send-money/id/987654321/order`)
  await app.waitForPath(home)
})

test('an address with the wrong kind of transaction opens the right receipt', async () => {
  const app = await startApp({ user: 'ana' })
  await sendMoney(app)
  const path = app.path()
  await app.page.goto(app.page.url().replace('send-money', 'pay-bills'))
  await app.sees('Send Money Receipt')
  expect(app.path()).toBe(path)
})
