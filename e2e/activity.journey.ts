import { expect, test } from 'vitest'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const openActivity = async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  await app.page.getByRole('link', { name: 'All', exact: true }).click()
  await app.sees('End pending items')
  return app
}

const rowWith = ({ page }: App, text: string) => page.getByRole('listitem').filter({ hasText: text })

/** Notes the variables of every page that the client asks for. */
const watchPages = ({ page }: App) => {
  const asked: string[] = []
  page.on('request', (request) => {
    const { searchParams } = new URL(request.url())
    const name = searchParams.get('operationName')
    if (name?.startsWith('Transactions')) asked.push(`${name} ${searchParams.get('variables')}`)
  })
  return asked
}

test('the whole year comes page by page, each asked for once, and Back from a receipt finds the place', async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  const asked = watchPages(app)
  await app.page.getByRole('link', { name: 'All', exact: true }).click()
  await app.sees('End pending items')
  // Safari doesn't hold a page in place when something above its rows changes.
  await app.page.evaluate(() => Object.assign(document.documentElement.style, { overflowAnchor: 'none' }))
  const end = app.page.getByText('End transaction history')
  const passed = await app.scrollTo(end)
  // The tabs have stayed in sight.
  const tab = await app.page.getByRole('link', { name: 'Money In' }).boundingBox()
  expect(tab?.y).toBeGreaterThan(0)
  expect(asked.length).toBeGreaterThan(5)
  expect(new Set(asked).size).toBe(asked.length)

  const { transactions } = (await control('records')) as {
    transactions: { accountID: number; transID: number; transTypeID: number }[]
  }
  const [{ accountID } = { accountID: 0 }] = transactions
  const transfers = transactions.filter((one) => one.accountID === accountID && one.transTypeID === 10)
  expect(transfers.length).toBeGreaterThan(20)
  const isPassed = ({ transID }: { transID: number }) =>
    [...passed].some((path) => path.includes(`/${transID}/`))
  expect(transfers.filter((one) => !isPassed(one))).toEqual([])

  // At its very end a list hides that it came back to another place.
  await app.page.evaluate(() => scrollBy(0, -1500))
  await end.waitFor({ state: 'detached' })
  // Measured as it is pressed: the rows may still settle in their places.
  const { path, place } = await app.page
    .locator('main li a')
    .nth(8)
    .evaluate((link: HTMLAnchorElement) => {
      const { y } = link.getBoundingClientRect()
      link.click()
      return { path: link.pathname, place: y }
    })
  const row = app.page.locator(`main li a[href="${path}"]`)
  await row.waitFor({ state: 'detached' })
  await app.page.getByRole('button', { name: 'Archive', exact: true }).waitFor()
  const phone = await app.page.context().newCDPSession(app.page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  await app.page.goBack()
  await expect.poll(async () => (await row.boundingBox())?.y).toBeCloseTo(place, -1)
})

test('what happens while the list is open shows at once; archived, it leaves its place and finds it again', async () => {
  const app = await openActivity()
  await control('send-money', { message: 'For the bus', amount: 7 })
  const row = rowWith(app, 'For the bus')
  await row.waitFor()
  // A new row ignores taps at first, and Playwright would scroll away from it while it waits.
  await app.page.waitForTimeout(500)
  const rows = app.page.getByRole('listitem').filter({ visible: true })
  const before = await rows.allInnerTexts()

  await row.hover()
  await row.getByRole('button', { name: 'Archive' }).click()
  await app.sees('Transaction archived')
  await expect.poll(() => row.isVisible()).toBe(false)
  await app.press('Undo')
  await expect.poll(() => rows.allInnerTexts()).toEqual(before)
})

test('what was archived has a page and comes back from its receipt', async () => {
  const app = await openActivity()
  const row = rowWith(app, 'Dinner').first()
  await row.hover()
  await row.getByRole('button', { name: 'Archive' }).click()
  await app.sees('Transaction archived')

  // Opened afresh, the page knows nothing of it.
  await control('next', { call: 'TransactionsArchived', effect: 'hold' })
  await app.page.goto(`${app.origin}/wallet/transactions/archived`)
  await app.sees('Loading...')
  await control('clear')
  await rowWith(app, 'Dinner').getByRole('link').click()
  await app.press('Unarchive')
  await app.sees('Transaction unarchived')
  await app.page.goBack()
  await app.sees('There are no archived transactions')
})
