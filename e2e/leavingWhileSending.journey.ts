import type { ElementHandle, Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import type { EditionName } from '../editions/editions'
import { demoPassword } from '../host/seed/addUser'
import { fillCash } from './fillCash'
import { onPhone } from './onPhone'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const typePassword = (app: App) => app.enter('Current Password', demoPassword)

const fillClosure = async (app: App) => {
  await app.press('Close Account')
  await typePassword(app)
}

/** Holds back all answers of the host from now on. */
const holdAll = () => control('next', { call: '*', effect: 'hold', always: true })

/** Presses one button, and a moment later the place of the other. Returns whether the other button was still there. */
const pressBoth = async (first: Locator, second: Locator) =>
  second.evaluate(
    async (other, button) => {
      const { height, left, top, width } = other.getBoundingClientRect()
      button?.click()
      await new Promise((resolve) => setTimeout(resolve))
      const pressed = document.elementFromPoint(left + width / 2, top + height / 2)
      if (pressed instanceof HTMLElement) pressed.click()
      return other.contains(pressed)
    },
    (await first.elementHandle()) as ElementHandle<HTMLElement>,
  )

const consent = new URLSearchParams({
  client_id: 'puesto-market',
  redirect_uri: 'https://puesto.example/wallet',
  response_type: 'token',
  scope: 'transfer_money',
  state: 'cart 7',
})

/** What a user sends and tries to take back at once. */
const sendings: readonly {
  what: string
  edition?: EditionName
  /** Everything before the press that sends. */
  fill: (app: App) => Promise<unknown>
  sends: string
  takesBack: string
  /** The text that shows the outcome. */
  told: string
}[] = [
  {
    what: 'a transfer',
    fill: (app) => app.sendMoney({ to: 'luis@example.com', amount: '10.00' }),
    sends: 'Confirm',
    takesBack: 'Cancel',
    told: 'Send Money Receipt',
  },
  {
    what: 'the cancellation of a request',
    fill: async (app) => {
      await control('request', { from: 'luis@example.com', to: 'ana@example.com' })
      await app.page.getByRole('link', { name: /Request of \$20\.00/ }).click()
    },
    sends: 'Cancel',
    takesBack: 'Done',
    told: 'Recent Transactions',
  },
  {
    what: 'the code for a large transfer',
    edition: 'obrin',
    fill: async (app) => {
      await app.sendMoney({ to: 'luz@example.com', amount: '5000.00' })
      await app.press('Confirm')
      await app.typeCode()
    },
    sends: 'Submit',
    takesBack: 'Cancel',
    told: 'Send Money Receipt',
  },
  {
    what: 'a deposit',
    fill: async (app) => {
      await fillCash(app, 'Deposit money from linked account')
      await app.press('Next')
      await app.press('Confirm')
    },
    sends: 'Agree',
    takesBack: 'Cancel',
    told: 'Deposit Order',
  },
  {
    what: 'the closure of the account',
    fill: async (app) => {
      await app.goTo('/user/login-and-security')
      await fillClosure(app)
    },
    sends: 'Confirm',
    takesBack: 'Cancel',
    told: 'Your account has been closed.',
  },
  {
    what: 'a new phone number',
    fill: async (app) => {
      await app.goTo('/user/settings/mobile-number/change')
      await app.enter('Mobile Number', '2105550177')
      await typePassword(app)
    },
    sends: 'Save',
    takesBack: 'Back',
    told: '(210) 555-0177',
  },
  {
    what: 'a permission for another application',
    fill: (app) => app.goTo(`/oauth/grant/implicit?${consent}`),
    sends: 'Allow',
    takesBack: 'Deny',
    told: 'You have given temporary permission',
  },
]

test.each(sendings)(
  'a user who has just sent $what can no longer take it back, and sees the outcome',
  async ({ edition, fill, sends, takesBack, told }) => {
    const app = await startApp({ user: 'ana', edition })
    const { page } = app
    await app.waitForPath(home)
    await fill(app)
    const named = (name: string) =>
      page.getByRole('button', { name, exact: true }).or(page.getByRole('link', { name, exact: true }))
    // Waits, because a dialog ignores presses in its first moment.
    await named(sends).click({ trial: true })
    await holdAll()
    expect(await pressBoth(named(sends), named(takesBack))).toBe(false)
    await page.keyboard.press('Escape')
    await app.isHeld(/./)
    await control('clear')
    await app.sees(told)
  },
)

const startOnPhone = async () => {
  const app = await startApp({ path: '/?shell=android' })
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  await app.press('Disable')
  // The keyboard would cover the buttons of a step.
  await onPhone(app, (phone) => phone.change({ keyboard: '0' }))
  return app
}

test("the phone's Back button doesn't stop the closure of an account", async () => {
  const app = await startOnPhone()
  await onPhone(app, (phone) => phone.openLink('/user/login-and-security'))
  await fillClosure(app)
  await holdAll()
  await app.press('Confirm')
  await onPhone(app, (phone) => phone.back())
  await app.isHeld()
  await app.page.getByRole('button', { name: 'Cancel', disabled: true }).waitFor()
  await control('clear')
  await app.sees('Your account has been closed.')
})

test("a user who presses the browser's Back during a request is told that the request goes on", async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await app.waitForPath(home)
  await app.goTo('/wallet/banks')
  await page.getByRole('link', { name: 'Cedar Valley Bank' }).click()
  await page.getByRole('link', { name: 'Remove' }).click()
  await holdAll()
  await page.getByRole('button', { name: 'Remove' }).click()
  await app.isHeld()
  await page.goBack()
  await app.sees("Going back didn't stop this")
  await control('clear')
  await app.sees('No banks have been added yet')
})

test.each([
  {
    how: 'goes back',
    leave: async (app: App) => {
      await app.press('Back')
      await app.sees("We don't know yet")
      await app.press('Back')
      await app.waitForPath(home)
    },
  },
  {
    how: 'is idle for ten minutes',
    leave: async ({ page }: App) => {
      // Playwright's clock can't stop timers that run already: they would sign the user out again each second.
      await page.evaluate(() => {
        const { now } = Date
        Date.now = () => now() + 601_000
      })
      await page.waitForURL(/sign-in/)
    },
  },
])('a user who $how while the outcome of a payment is unknown is told to check it', async ({ leave }) => {
  const app = await startApp({ user: 'ana' })
  await app.page.getByRole('link', { name: 'Transfer Money' }).click()
  await app.enter('Amount', '10.00')
  await app.press('Next')
  await app.sees('Confirm Transfer')
  await app.isAnswered()
  // A gateway refuses every call, so the client can't ask for the outcome either.
  await app.page.route(/\/(graphql|server)\b/, (route) => route.fulfill({ status: 429 }))
  await app.press('Confirm')
  await app.sees("We don't know yet")
  await leave(app)
  await app.sees('Please check whether your last transaction went through.')
})

test.each([
  { what: 'a transfer is cancelled', send: (app: App) => app.press('Cancel') },
  {
    what: 'the code of a transfer is checked',
    fill: (app: App) => app.press('Confirm').then(() => app.typeCode()),
    send: (app: App) => app.press('Submit'),
  },
])('going back in the browser while $what makes no payment and shows no notice', async (step) => {
  const app = await startApp({ user: 'ana', edition: 'obrin' })
  await app.sendMoney({ to: 'luz@example.com', amount: '5000.00' })
  await app.sees('Confirm Transfer')
  const confirmation = app.path()
  await step.fill?.(app)
  await holdAll()
  await step.send(app)
  await app.isHeld(/./)
  await app.page.goBack()
  await app.page.getByLabel('Amount').waitFor()
  await control('clear')
  await app.isAnswered()
  expect(await app.page.getByText("Going back didn't stop this").count()).toBe(0)
  await app.goTo(confirmation)
  await app.sees('Cancelled Transfer')
})

test("the phone's Back button does not close a receipt that has just opened", async () => {
  const app = await startOnPhone()
  await app.sendMoney({ to: 'luis@example.com', amount: '10.00' })
  await app.sees('Confirm Transfer')
  const isPressed = onPhone(app, async (phone) => {
    while (!document.querySelector('[aria-label=Archive]')) await new Promise(requestAnimationFrame)
    phone.back()
  })
  await app.press('Confirm')
  await isPressed
  await app.press('Done')
  await app.sees('Recent Transactions')
})

test("after half a minute without an answer, the phone's Back button closes the dialog and the page", async () => {
  const app = await startOnPhone()
  const { clock } = app.page
  await app.press('Send')
  await app.enter('To', 'new.neighbour@example.com')
  await app.press('Next')
  await app.sees('Invite this person')
  await holdAll()
  await clock.install()
  await app.press('Invite')
  await app.isHeld()
  await app.page.getByRole('button', { name: 'Cancel', disabled: true }).waitFor()
  await clock.fastForward(30_000)
  await onPhone(app, (phone) => phone.back())
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  await onPhone(app, (phone) => phone.back())
  await app.sees('Recent Transactions')
  await control('clear')
  await app.sees('Invited new.neighbour@example.com')
})
