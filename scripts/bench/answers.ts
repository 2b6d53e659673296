import type { Browser, Page } from 'playwright-core'
import type { TestHost } from '../../e2e/startHost'
import { demoPassword } from '../../host/seed/addUser'
import type { AppController } from '../../src/app/startup/AppController'
import { slowdown } from './slowPhone'

const pushRounds = 11
/** Single presses differ by up to a third, because each is shown by the next frame of the screen. */
const pressRounds = 41

interface Benched {
  readonly controller: AppController
  /** The time of the last event of each kind, on the page's own clock. */
  readonly happened: Record<'press' | 'push', number>
}

/** Runs in the page before the client, and stores when a press or a pushed transaction reaches the page. */
const watch = () => {
  const happened = { press: 0, push: 0 }
  Object.assign(globalThis, { happened })
  document.addEventListener('click', ({ timeStamp }) => Object.assign(happened, { press: timeStamp }), true)
  globalThis.WebSocket = class extends WebSocket {
    constructor(...given: ConstructorParameters<typeof WebSocket>) {
      super(...given)
      this.addEventListener('message', ({ data }) => {
        if (String(data).includes('TransactionBalancesUpdated')) happened.push = performance.now()
      })
    }
  }
}

/** `time` resolves to the time at which the first frame with such an element was drawn. */
const drawnAt = (page: Page, selector: string, text = '') =>
  page.evaluateHandle(
    ([css, wanted]) => ({
      time: new Promise<number>((resolve) => {
        const observer = new MutationObserver(() => {
          if (![...document.querySelectorAll(css)].some((one) => one.textContent?.includes(wanted))) return
          observer.disconnect()
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now())))
        })
        observer.observe(document, { attributes: true, childList: true, characterData: true, subtree: true })
      }),
    }),
    [selector, text] as const,
  )

const millisecondsSince = async (
  page: Page,
  event: keyof Benched['happened'],
  drawn: Awaited<ReturnType<typeof drawnAt>>,
) => {
  const time = await drawn.evaluate((picture) => picture.time)
  return time - (await page.evaluate((name) => (globalThis as unknown as Benched).happened[name], event))
}

/** Fills the client's cache as if the user had scrolled through `count` transactions. */
const fillHistory = (page: Page, count: number) =>
  page.evaluate((wanted) => {
    const { controller } = globalThis as unknown as Benched
    const records = Object.values(controller.graphqlClient.cache.extract() as object)
    const { activeAccount } = records.find(({ __typename }) => __typename === 'User')
    const { transactions } = records.find(({ id }) => activeAccount.__ref === `UserAccount:${id}`)
    const oldest = records.find(({ id }) => transactions.at(-1).__ref === `AccountTransaction:${id}`)
    const added = Array.from({ length: wanted - transactions.length }, (_, index) => ({
      ...oldest,
      id: 1e9 + index,
      transID: 1e9 + index,
      sortDate: oldest.sortDate - index - 1,
    }))
    controller.events$.next({ name: 'wallet.send-money.initiate.success', data: { transactions: added } })
    // 0 means that there are no older transactions to load.
    const { cache } = controller.graphqlClient
    const lists = ['Complete', 'Initiated', 'Pending'].flatMap((state) => [
      `${state}MoneyIn`,
      `${state}MoneyOut`,
    ])
    const fields = Object.fromEntries(lists.map((list) => [`lastUpdateDate${list}`, () => 0]))
    cache.modify({ id: activeAccount.__ref, fields })
  }, count)

/** Signs in on a slow phone whose user has scrolled through `count` transactions. */
export const openWithHistory = async (browser: Browser, host: TestHost, count: number) => {
  await host.control('reset')
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await page.addInitScript(watch)
  await page.goto(`http://localhost:${host.port}`)
  await page.locator('[type=email]').fill('ana@example.com')
  await page.locator('[type=password]').fill(demoPassword)
  await page.keyboard.press('Enter')
  await page.getByText('Recent Transactions').waitFor()
  await page.waitForLoadState('networkidle')
  await fillHistory(page, count)
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return page
}

/** Measures in ms how long a pushed transaction and a press take to show, for a user with `count` transactions. */
export const answerTimes = async (browser: Browser, host: TestHost, count: number) => {
  const page = await openWithHistory(browser, host, count)
  const pushes: number[] = []
  for (let round = 0; round < pushRounds; round++) {
    const message = `Round ${round} of ${count}`
    const drawn = await drawnAt(page, 'li', message)
    await host.control('send-money', { message, amount: 1 })
    pushes.push(await millisecondsSince(page, 'push', drawn))
  }

  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await page.getByLabel('To').fill('luis@example.com')
  await page.locator('#next').click()
  const presses: number[] = []
  for (let round = 0; round < pressRounds; round++) {
    await page.getByLabel('Amount').fill('1.00')
    // Next ignores presses until its step has opened.
    await page.waitForTimeout(500)
    const drawn = await drawnAt(page, '#next:disabled')
    await page.locator('#next').click()
    presses.push(await millisecondsSince(page, 'press', drawn))
    await page.getByText('Confirm Transfer').waitFor()
    await page.locator('#prev').click()
  }
  await page.close()
  return { presses, pushes }
}
