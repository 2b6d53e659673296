import type { Request } from 'playwright-core'
import { expect, test } from 'vitest'
import { fillCash } from './fillCash'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

/** From now on every answer of the host comes late. Gives a function that waits for the last one. */
const slowDown = async ({ page }: App) => {
  await control('next', { call: '*', effect: 'wait:5000', always: true })
  const waiting = new Set<Request>()
  page.on('request', (request) => waiting.add(request))
  page.on('requestfinished', (request) => waiting.delete(request))
  page.on('requestfailed', (request) => waiting.delete(request))
  return async () => {
    // An answer may lead to another call.
    for (let calm = 0; calm < 5; calm = waiting.size > 0 ? 0 : calm + 1) await page.waitForTimeout(100)
  }
}

const home = /^\/dashboard\/transactions\/all$/

/** The ways of a money flow that a hurried person takes. A new flow joins with a line, and goes through all that follows. */
const flows = [
  {
    flow: 'sending money',
    /** From the dashboard up to the press that creates the transaction. */
    fill: async (app: App) => {
      await app.press('Send')
      await app.page.getByLabel('To').fill('luis@example.com')
      await app.press('Next')
      await app.page.getByLabel('Amount').fill('10.00')
    },
    form: /^\/wallet\/send-money\/user/,
    confirm: /^\/wallet\/send-money\/id\/\d+\/confirm$/,
    receipt: /^\/wallet\/send-money\/id\/\d+\/order$/,
    /** Back waits for the host here, so that two of them lead to the form. */
    twoBacks: /^\/wallet\/send-money\/user/,
    /** How many records the user has of one transaction. */
    sides: 1,
    /** What the confirmation takes from the balance, once the banks have answered. */
    cents: 1000,
  },
  {
    flow: 'asking for money',
    fill: async (app: App) => {
      await app.page.getByRole('link', { name: 'Request Money' }).click()
      await app.page.getByLabel('To').fill('luis@example.com')
      await app.press('Next')
      await app.page.getByLabel('Amount').fill('10.00')
    },
    form: /^\/wallet\/request-money\/user/,
    confirm: /^\/wallet\/request-money\/id\/\d+\/confirm$/,
    /** There the request waits for the payer. */
    receipt: /^\/wallet\/request-money\/id\/\d+\/pending$/,
    twoBacks: home,
    sides: 1,
    cents: 0,
  },
  {
    flow: 'moving money to another account',
    fill: async ({ page }: App) => {
      await page.getByRole('link', { name: 'Transfer Money' }).click()
      await page.getByLabel('Amount').fill('10.00')
    },
    form: /^\/wallet\/subaccount\/transfer$/,
    confirm: /^\/wallet\/subaccount\/transfer\/id\/\d+\/confirm$/,
    receipt: /^\/wallet\/subaccount\/transfer\/id\/\d+\/order$/,
    twoBacks: home,
    sides: 2,
    cents: 1000,
  },
  {
    flow: 'changing currency',
    fill: async ({ page }: App) => {
      await page.getByRole('link', { name: 'Convert' }).click()
      await page.getByLabel('Amount').fill('10.00')
    },
    form: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
    confirm: /^\/wallet\/convert\/id\/\d+\/confirm$/,
    receipt: /^\/wallet\/convert\/id\/\d+\/order$/,
    twoBacks: /^\/wallet\/convert\/currency\/USD\/flip\/0$/,
    sides: 1,
    cents: 1000,
  },
  {
    flow: 'bringing money in from a bank',
    fill: (app: App) => fillCash(app, 'Deposit money from linked account'),
    agrees: true,
    form: /^\/wallet\/deposit\/currency\/USD\/general$/,
    confirm: /^\/wallet\/deposit\/id\/\d+\/confirm$/,
    receipt: /^\/wallet\/deposit\/id\/\d+\/order$/,
    twoBacks: home,
    sides: 1,
    cents: -1000,
  },
  {
    flow: 'taking money out to a bank',
    fill: (app: App) => fillCash(app, 'Withdraw money to linked account'),
    agrees: true,
    form: /^\/wallet\/withdraw\/currency\/USD\/general$/,
    confirm: /^\/wallet\/withdraw\/id\/\d+\/confirm$/,
    receipt: /^\/wallet\/withdraw\/id\/\d+\/order$/,
    twoBacks: /^\/wallet\/withdraw\/currency\/USD\/general$/,
    sides: 1,
    cents: 1100,
  },
]
type Place = 'home' | 'form' | 'confirm' | 'receipt' | 'twoBacks'

/** What someone does who does not wait, where that must lead, and how often it has been confirmed then. */
const hurries: readonly {
  hurry: string
  /** Where the host becomes slow. */
  at: 'form' | 'confirm'
  act: (app: App, confirm: () => Promise<void>) => Promise<unknown>
  leadsTo: Place
  confirms: 0 | 1
  /** The transaction stays in the list, to be confirmed or cancelled. */
  isKept?: boolean
}[] = [
  {
    hurry: 'presses Next, then Cancel',
    at: 'form',
    act: async (app) => {
      await app.press('Next')
      await app.press('Cancel')
    },
    leadsTo: 'home',
    confirms: 0,
  },
  {
    hurry: 'presses Next, then goes back',
    at: 'form',
    act: async (app) => {
      await app.press('Next')
      await app.page.goBack()
    },
    leadsTo: 'home',
    confirms: 0,
  },
  {
    hurry: 'presses Next, then reloads',
    at: 'form',
    act: async (app) => {
      await app.press('Next')
      await app.page.reload()
    },
    leadsTo: 'form',
    confirms: 0,
    // The client that asked for it is gone.
    isKept: true,
  },
  {
    hurry: 'goes back from the confirmation',
    at: 'confirm',
    act: (app) => app.page.goBack(),
    leadsTo: 'form',
    confirms: 0,
  },
  {
    hurry: 'presses Back on the confirmation, then goes back as well',
    at: 'confirm',
    act: async (app) => {
      await app.press('Back')
      await app.page.goBack()
    },
    leadsTo: 'twoBacks',
    confirms: 0,
  },
  {
    hurry: 'presses Confirm, then goes back',
    at: 'confirm',
    act: async (app, confirm) => {
      await confirm()
      await app.page.goBack()
    },
    leadsTo: 'receipt',
    confirms: 1,
  },
  {
    hurry: 'presses Confirm, then reloads',
    at: 'confirm',
    act: async (app, confirm) => {
      await confirm()
      await app.page.reload()
    },
    leadsTo: 'receipt',
    confirms: 1,
  },
  {
    hurry: 'presses Confirm, then goes back until the flow is left',
    at: 'confirm',
    act: async (app, confirm) => {
      await confirm()
      await app.page.goBack()
      await app.sees("We don't know yet")
      await app.page.goBack()
    },
    leadsTo: 'home',
    confirms: 1,
  },
]

test.each(flows.flatMap((flow) => hurries.map((hurry) => ({ ...flow, ...hurry }))))(
  '$flow: whoever $hurry ends at the $leadsTo, and has confirmed $confirms times',
  async ({ act, agrees = false, at, cents, confirms, fill, isKept = false, leadsTo, sides, ...places }) => {
    const app = await startApp({ user: 'ana' })
    const before = await app.balance()
    const open = await app.openTransactions()
    await fill(app)
    if (at === 'confirm') {
      await app.press('Next')
      await app.page.waitForURL((url) => places.confirm.test(url.pathname))
    }
    const lastAnswer = await slowDown(app)
    await act(app, async () => {
      await app.press('Confirm')
      if (agrees) await app.press('Agree')
    })
    const place = { ...places, home }[leadsTo]
    // Once there, late answers lead nowhere else, and nothing waits for them.
    await app.page.waitForURL((url) => place.test(url.pathname))
    await app.page.waitForFunction(() => document.querySelector('main :disabled') === null)
    await lastAnswer()
    expect(app.path()).toMatch(place)

    await control('clear')
    await control('banks')
    await app.goTo('/dashboard')
    await expect.poll(() => app.balance()).toBe(before - confirms * cents)
    expect(await app.openTransactions()).toBe(isKept ? open + sides : open)
  },
)

test('of two people looked up in a hurry, the one on the screen gets the money', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await slowDown(app)
  await app.press('Send')
  await page.getByLabel('To').fill('luis@example.com')
  await app.press('Next')
  // The first search is still under way: nobody else can slip under it.
  await page.getByRole('option', { name: /Teresa/, disabled: true }).waitFor()
  await app.press('Cancel')
  await app.press('Send')
  await page.getByLabel('To').fill('teresa@example.com')
  await app.press('Next')
  await page.getByLabel('Amount').fill('10.00')
  await app.sees('Teresa Ibarra')
  await app.press('Next')
  await app.press('Confirm')
  await app.sees(/You sent .*Teresa|Teresa Ibarra/)
  await app.sees('Send Money Receipt')
})

test('an account that comes late neither ends what was begun meanwhile nor pays for it', async () => {
  const app = await startApp({ user: 'ana' })
  const lastAnswer = await slowDown(app)
  await app.press('Card')
  await flows[0]?.fill(app)
  await lastAnswer()
  await control('clear')
  await app.press('Next')
  await app.sees('Confirm Transfer')
  await app.press('Confirm')
  await app.press('Done')
  await app.page.getByRole('heading', { name: 'Cash' }).waitFor()
})

test('whoever waits long is told so, and what was sent can no longer be changed on the screen', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await flows[0]?.fill(app)
  await control('next', { call: '*', effect: 'wait:12000', always: true })
  await app.press('Next')
  await app.sees('This is taking longer than usual.')
  expect(await page.locator('form :is(input, select):enabled:not([hidden], [type=submit])').count()).toBe(0)
  await app.sees('Confirm Transfer')
  expect(await page.getByText('This is taking longer').count()).toBe(0)
})

test('a confirmation whose answers are all lost ends at the receipt', async () => {
  const app = await startApp({ user: 'ana' })
  await flows[0]?.fill(app)
  await app.press('Next')
  await app.sees('Confirm Transfer')
  // Nor do live events tell of it.
  await control('sockets', { refuse: true })
  await control('next', { call: 'PUT /server/wallet/transfer/accept', effect: 'drop', always: true })
  await control('next', { call: 'ReloadQuery', effect: 'fail', always: true })
  await app.press('Confirm')
  await app.sees("We don't know yet")
  await control('clear')
  await app.sees('Send Money Receipt')
})
