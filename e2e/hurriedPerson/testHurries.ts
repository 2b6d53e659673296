import { expect, test } from 'vitest'
import type { EditionName } from '../../editions/editions'
import { type App, startTestApps } from '../startApp'

export const home = /^\/dashboard\/transactions\/all$/

/** A money flow that a user in a hurry goes through. */
interface Flow {
  /** "tolvana" by default. */
  readonly edition?: EditionName
  /** "ana" by default. */
  readonly user?: string
  /** Opens the form from the dashboard and fills it in. The next press creates the transaction. */
  readonly fill: (app: App) => Promise<unknown>
  /** The button that creates the transaction. "Next" by default. */
  readonly next?: string
  /** The query that this press sends first. The host answers it at once, so that the transaction is created. */
  readonly asksFirst?: string
  /** Whether Confirm asks for an agreement. */
  readonly agrees?: boolean
  readonly form: RegExp
  readonly confirm: RegExp
  readonly receipt: RegExp
  /**
   * The page after going back twice from the confirmation. It is still the form if the first Back waits for the host.
   */
  readonly twoBacks: RegExp
  /** How many records the user has of one transaction. */
  readonly sides: number
  /** What the confirmation takes from the balance, once the banks have answered. */
  readonly cents: number
}

type Place = 'home' | 'form' | 'confirm' | 'receipt' | 'twoBacks'

/** What a user in a hurry does, which page must open, and how often the transaction is confirmed. */
const hurries: readonly {
  hurry: string
  /** The page on which the host becomes slow. */
  at: 'form' | 'confirm'
  act: (app: App, press: Readonly<Record<'confirm' | 'next', () => Promise<void>>>) => Promise<unknown>
  leadsTo: Place
  confirms: 0 | 1
  /** The transaction stays in the list, to be confirmed or cancelled. */
  isKept?: boolean
}[] = [
  {
    hurry: 'presses Next, then Cancel',
    at: 'form',
    act: async (app, { next }) => {
      await next()
      await app.press('Cancel')
    },
    leadsTo: 'home',
    confirms: 0,
  },
  {
    hurry: 'presses Next, then goes back',
    at: 'form',
    act: async (app, { next }) => {
      await next()
      await app.page.goBack()
    },
    leadsTo: 'home',
    confirms: 0,
  },
  {
    hurry: 'presses Next, then reloads',
    at: 'form',
    act: async (app, { next }) => {
      await next()
      await app.page.reload()
    },
    leadsTo: 'form',
    confirms: 0,
    // The reload ends the client, which would otherwise cancel the transaction.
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
    hurry: 'presses Back, then goes back again',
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
    act: async (app, { confirm }) => {
      await confirm()
      await app.page.goBack()
    },
    leadsTo: 'receipt',
    confirms: 1,
  },
  {
    hurry: 'presses Confirm, then reloads',
    at: 'confirm',
    act: async (app, { confirm }) => {
      await confirm()
      await app.page.reload()
    },
    leadsTo: 'receipt',
    confirms: 1,
  },
  {
    hurry: 'presses Confirm, then goes back twice',
    at: 'confirm',
    act: async (app, { confirm }) => {
      await confirm()
      await app.page.goBack()
      await app.sees("We don't know yet")
      await app.page.goBack()
    },
    leadsTo: 'home',
    confirms: 1,
  },
]

/** Tests a money flow with a user in a hurry. Returns what a journey needs for more tests. */
export const testHurries = (flow: Flow) => {
  const { control, startApp } = startTestApps()

  /** Holds back all answers from now on. Returns a function that releases them and waits for the last one. */
  const slowDown = async (app: App, call = '*') => {
    await app.isAnswered()
    await control('next', { call, effect: 'hold', always: true })
    return async () => {
      await control('clear')
      await app.isAnswered()
    }
  }

  test.each(hurries)(
    'a user who $hurry ends on the page $leadsTo and has confirmed $confirms times',
    async ({ act, at, confirms, isKept = false, leadsTo }) => {
      const app = await startApp({ user: flow.user ?? 'ana', edition: flow.edition })
      const before = await app.balance()
      const open = await app.openTransactions()
      await flow.fill(app)
      const pressNext = () => app.press(flow.next ?? 'Next')
      if (at === 'confirm') {
        await pressNext()
        await app.page.waitForURL((url) => flow.confirm.test(url.pathname))
      }
      if (flow.asksFirst) {
        await control('next', { call: flow.asksFirst, effect: 'wait:0', always: true })
      }
      const lastAnswer = await slowDown(app)
      // If the user left before the call reached the host, nothing would happen.
      const next = async () => {
        await pressNext()
        await app.isHeld()
      }
      const confirm = async () => {
        await app.press('Confirm')
        if (flow.agrees) await app.press('Agree')
        await app.isHeld()
      }
      await act(app, { confirm, next })
      await app.isHeld()
      await lastAnswer()
      // Late answers open no other page, and no control still waits for them.
      const place = { ...flow, home }[leadsTo]
      await app.page.waitForURL((url) => place.test(url.pathname))
      await app.page.waitForFunction(() => document.querySelector('main :disabled') === null)

      await control('banks')
      await app.goTo('/dashboard')
      await expect.poll(() => app.balance()).toBe(before - confirms * flow.cents)
      await expect.poll(() => app.openTransactions()).toBe(isKept ? open + flow.sides : open)
    },
  )

  test('a transaction is confirmed once, even if a gateway refuses all calls after the host has acted', async () => {
    const app = await startApp({ user: flow.user ?? 'ana', edition: flow.edition })
    const { page } = app
    const before = await app.balance()
    const open = await app.openTransactions()
    await flow.fill(app)
    await app.press(flow.next ?? 'Next')
    await page.waitForURL((url) => flow.confirm.test(url.pathname))
    await app.isAnswered()

    await control('sockets', { refuse: true })
    await page.route(/\/(graphql|server)\b/, (route) =>
      route.fulfill({ status: 429, json: { error: 'Too Many Requests' } }),
    )
    // The host acts on the first confirmation, but its answer gets lost. The gateway refuses the client's repeat.
    await control('next', { call: '*', effect: 'drop', always: true })
    await page.route(/\/(accept|confirm|sale)\?/, (route) => route.continue(), { times: 1 })
    const presses = [
      async () => {
        await app.press('Confirm')
        if (flow.agrees) await app.press('Agree')
      },
      () => app.press('Cancel'),
      () => app.press('Confirm'),
      () => page.goBack(),
    ]
    for (const press of presses) {
      await press()
      await app.isAnswered()
      await app.sees("We don't know yet")
    }

    await control('clear')
    await page.unrouteAll()
    await page.waitForURL((url) => flow.receipt.test(url.pathname))
    await control('banks')
    await app.goTo('/dashboard')
    await expect.poll(() => app.balance()).toBe(before - flow.cents)
    await expect.poll(() => app.openTransactions()).toBe(open)
  })

  return { control, slowDown, startApp }
}
