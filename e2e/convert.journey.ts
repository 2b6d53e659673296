import { expect, test } from 'vitest'
import { ledgerOf, shownBalances } from './balances'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const openForm = async ({ page }: App) => {
  await page.getByRole('link', { name: 'Convert' }).click()
  await page.getByLabel('Amount').waitFor()
}

/** Fills in the form and opens the confirmation. */
const quote = async (app: App) => {
  await openForm(app)
  await app.enter('Amount', '0010.01')
  await app.press('Next')
  await app.sees('Confirm Conversion')
}

test('dollars are converted to pesos at the rate on the confirmation, to the cent', async () => {
  const app = await startApp({ user: 'ana' })
  const [{ MXN, USD } = { MXN: 0, USD: 0 }, card] = await ledgerOf(control)
  await quote(app)
  await app.sees('$10.01')
  await app.sees('MX$175.99')
  await app.sees('17.5823\u00a0MXN\u00a0/\u00a0USD')
  expect(await ledgerOf(control)).toEqual([{ MXN, USD }, card])
  await app.press('Confirm')
  await app.sees('Conversion Order')
  await app.press('Done')

  expect(await ledgerOf(control)).toEqual([{ MXN: MXN + 17_599, USD: USD - 1001 }, card])
  await openForm(app)
  await expect.poll(() => shownBalances(app)).toEqual([USD - 1001, MXN + 17_599])
  await app.page.getByLabel('To Currency').selectOption('Euros')
  await app.sees('Balance: €0.00')
  await app.page.getByLabel('To Currency').selectOption('US Dollars')
  await app.sees('These currencies are the same')
})

test.each<{ ending: string; act: (app: App) => Promise<unknown> }>([
  {
    ending: 'has expired',
    act: async (app) => {
      await control('expire')
      await app.press('Confirm')
      await app.sees('Transaction Expired')
      await app.press('OK')
      await app.sees('Conversion Order')
    },
  },
  {
    ending: 'the user leaves with Back',
    act: async (app) => {
      await app.press('Back')
      await expect.poll(() => app.page.getByLabel('Amount').inputValue()).toBe('10.01')
    },
  },
  {
    ending: 'the user cancels',
    act: async (app) => {
      await app.press('Cancel')
      await app.waitForPath(home)
    },
  },
])('a quote that $ending moves no money', async ({ act }) => {
  const app = await startApp({ user: 'ana' })
  const before = await ledgerOf(control)
  const open = await app.openTransactions()
  await quote(app)
  await act(app)
  expect(await ledgerOf(control)).toEqual(before)
  await expect.poll(() => app.openTransactions()).toBe(open)
})

test('on a device with a fast clock, a quote can still be confirmed, and a forgotten one is cancelled', async () => {
  const app = await startApp()
  const { clock, keyboard } = app.page
  await clock.install({ time: Date.now() + 600_000 })
  await app.signIn('ana@example.com')
  await app.waitForPath(home)
  await app.isAnswered()
  const wait = async () => {
    // An idle user would be signed out.
    await keyboard.press('Shift')
    await clock.fastForward(300_000)
    await app.isAnswered()
  }
  await quote(app)
  await wait()
  await app.press('Confirm')
  await app.seesStatus('Complete')
  await app.press('Done')

  await quote(app)
  await wait()
  await wait()
  await app.seesStatus('Cancelled')
})
