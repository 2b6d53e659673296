import type { Request } from 'playwright-core'
import { expect, test } from 'vitest'
import { type App, startTestApps } from '../startApp'

export const home = /^\/dashboard\/transactions\/all$/

/** The ways of a money flow that a hurried person takes. */
interface Flow {
  /** Such as "obrin", where it is not the usual one. */
  readonly edition?: string
  /** Who hurries; "ana" if not given. */
  readonly user?: string
  /** From the dashboard up to the press that creates the transaction. */
  readonly fill: (app: App) => Promise<unknown>
  /** What the button is called that creates the transaction, where that is not "Next". */
  readonly next?: string
  /** Whether Confirm asks for an agreement. */
  readonly agrees?: boolean
  readonly form: RegExp
  readonly confirm: RegExp
  readonly receipt: RegExp
  /** Where two Backs lead from the confirmation: to the form where Back waits for the host. */
  readonly twoBacks: RegExp
  /** How many records the user has of one transaction. */
  readonly sides: number
  /** The first press asks for something else before it creates them. */
  readonly asksFirst?: boolean
  /** What the confirmation takes from the balance, once the banks have answered. */
  readonly cents: number
}

type Place = 'home' | 'form' | 'confirm' | 'receipt' | 'twoBacks'

/** What someone does who does not wait, where that must lead, and how often it has been confirmed then. */
const hurries: readonly {
  hurry: string
  /** Where the host becomes slow. */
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
      await app.isHeld()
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
      await app.isHeld()
      await app.page.reload()
    },
    leadsTo: 'receipt',
    confirms: 1,
  },
  {
    hurry: 'presses Confirm, then goes back until the flow is left',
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

/** Takes a hurried person through a money flow. Gives the journey's host and people, for more. */
export const testHurries = (flow: Flow) => {
  const { control, startApp } = startTestApps()

  /** From now on no answer comes. Gives a function that lets them all come, and waits for the last one. */
  const slowDown = async ({ page }: App, call = '*') => {
    await control('next', { call, effect: 'hold', always: true })
    const waiting = new Set<Request>()
    page.on('request', (request) => waiting.add(request))
    page.on('requestfinished', (request) => waiting.delete(request))
    page.on('requestfailed', (request) => waiting.delete(request))
    return async () => {
      await control('clear')
      // An answer may lead to another call.
      for (let calm = 0; calm < 5; calm = waiting.size > 0 ? 0 : calm + 1) await page.waitForTimeout(100)
    }
  }

  test.each(hurries)(
    'whoever $hurry ends at the $leadsTo, and has confirmed $confirms times',
    async ({ act, at, confirms, isKept = false, leadsTo }) => {
      const app = await startApp({ user: flow.user ?? 'ana', edition: flow.edition })
      const before = await app.balance()
      const open = await app.openTransactions()
      await flow.fill(app)
      const next = () => app.press(flow.next ?? 'Next')
      if (at === 'confirm') {
        await next()
        await app.page.waitForURL((url) => flow.confirm.test(url.pathname))
      }
      const lastAnswer = await slowDown(app)
      const confirm = async () => {
        await app.press('Confirm')
        if (flow.agrees) await app.press('Agree')
      }
      await act(app, { confirm, next })
      await app.isHeld()
      await lastAnswer()
      // Late answers lead nowhere else, and nothing waits for them.
      const place = { ...flow, home }[leadsTo]
      await app.page.waitForURL((url) => place.test(url.pathname))
      await app.page.waitForFunction(() => document.querySelector('main :disabled') === null)

      await control('banks')
      await app.goTo('/dashboard')
      await expect.poll(() => app.balance()).toBe(before - confirms * flow.cents)
      expect(await app.openTransactions()).toBe(isKept && !flow.asksFirst ? open + flow.sides : open)
    },
  )

  return { control, slowDown, startApp }
}
