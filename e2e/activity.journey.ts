import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const openActivity = async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  await app.page.getByRole('link', { name: 'All', exact: true }).click()
  await app.sees('End pending items')
  return app
}

const rowWith = ({ page }: App, text: string | RegExp) => page.getByRole('listitem').filter({ hasText: text })

/** Records the variables of every page of transactions that the client requests. */
const watchPages = ({ page }: App) => {
  const asked: string[] = []
  page.on('request', (request) => {
    const { searchParams } = new URL(request.url())
    const name = searchParams.get('operationName')
    if (name?.startsWith('Transactions')) asked.push(`${name} ${searchParams.get('variables')}`)
  })
  return asked
}

test('scrolling loads each page of the year once, and Back from a receipt restores the scroll position', async () => {
  const app = await startApp({ user: 'ana' })
  await app.sees('Recent Transactions')
  const asked = watchPages(app)
  await app.page.getByRole('link', { name: 'All', exact: true }).click()
  await app.sees('End pending items')
  // Safari has no scroll anchoring, so this turns it off.
  await app.page.evaluate(() => Object.assign(document.documentElement.style, { overflowAnchor: 'none' }))
  const end = app.page.getByText('End transaction history')
  const passed = await app.scrollTo(end)
  // The tabs are still in sight.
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

  // At the very end of the list, a wrong scroll position would not be noticed.
  await app.page.evaluate(() => scrollBy(0, -1500))
  await end.waitFor({ state: 'detached' })
  // Measures the row at the moment of the press, because the rows may still move.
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

test('a new transaction appears in the open list; Undo restores an archived one to its place', async () => {
  const app = await openActivity()
  await control('send-money', { message: 'For the bus', amount: 7 })
  const row = rowWith(app, 'For the bus')
  await row.waitFor()
  const rows = app.page.getByRole('listitem').filter({ visible: true })
  const before = await rows.allInnerTexts()

  await row.hover()
  await app.press(row.getByRole('button', { name: 'Archive' }))
  await app.sees('Transaction archived')
  await expect.poll(() => row.isVisible()).toBe(false)
  await app.press('Undo')
  await expect.poll(() => rows.allInnerTexts()).toEqual(before)
})

test('a request that is paid late comes first at once, in all windows of both users', async () => {
  const path = '/wallet/transactions/all'
  const [ana, other, luis] = await Promise.all([
    startApp({ user: 'ana' }),
    startApp({ user: 'ana', path }),
    startApp({ user: 'luis' }),
  ])
  const lunch = { from: 'luis@example.com', to: 'ana@example.com', message: 'Lunch' }
  for (let count = 0; count < 3; count++) await control('send-money', lunch)

  await ana.goTo(path)
  await ana.press(rowWith(ana, 'Bus tickets').getByRole('link'))
  await ana.press('Accept')
  await ana.sees('Send Money Receipt')
  await ana.press('Done')
  await ana.waitForPath(home)
  for (const app of [ana, other, luis]) {
    const latest = rowWith(app, /Bus tickets|Lunch/).first()
    await expect.poll(() => latest.innerText()).toMatch(/(Sent|Request Received) \$40\.00.*Bus tickets/s)
  }
})

test('an archived transaction is listed on its own page, and its receipt can unarchive it', async () => {
  const app = await openActivity()
  const row = rowWith(app, 'Dinner').first()
  await row.hover()
  await app.press(row.getByRole('button', { name: 'Archive' }))
  await app.sees('Transaction archived')

  // A newly opened window must first load the archived transactions.
  await control('next', { call: 'TransactionsArchived', effect: 'hold' })
  await app.page.goto(`${app.origin}/wallet/transactions/archived`)
  await app.sees('Loading...')
  await control('clear')
  await app.press(rowWith(app, 'Dinner').getByRole('link'))
  await app.press('Unarchive')
  await app.sees('Transaction unarchived')
  await app.page.goBack()
  await app.sees('There are no archived transactions')
})
