import { expect, test } from 'vitest'
import type { AppController } from '../src/app/startup/AppController'
import { fillCash } from './fillCash'
import { onPhone } from './onPhone'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const back = async (app: App) => {
  // The page of a transaction ignores Back at first, because the user can't have read it yet.
  await app.page.waitForTimeout(500)
  await onPhone(app, (phone) => phone.back())
}
const field = ({ page }: App, label: string) => page.getByLabel(label, { exact: true })

const startOnPhone = async () => {
  const app = await startApp({ path: '/?shell=android' })
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  await app.sees('Enable Push Notifications?')
  await back(app)
  await app.page.getByRole('dialog').waitFor({ state: 'detached' })
  return app
}
const open = (app: App, path: string) =>
  app.page.evaluate((hash) => {
    location.hash = hash
  }, path)

/** Questions that open above a form in which the user has typed. */
const questions: readonly {
  readonly what: string
  readonly path: string
  readonly typed: Readonly<Record<string, string>>
  readonly ask: (app: App) => Promise<unknown>
}[] = [
  {
    what: 'where the photo comes from',
    path: '/user/settings/profile',
    typed: { 'Current City': 'Laredo' },
    ask: (app) => app.press('Upload Photo'),
  },
  {
    what: 'which state it is',
    path: '/user/settings/profile',
    typed: { 'Current City': 'Laredo' },
    ask: ({ page }) => page.getByLabel('Current State').click(),
  },
  {
    what: 'whether a bank may be charged',
    path: '/wallet/banks/link/trialDeposit',
    typed: {
      'Routing Number': '005550101',
      'Account Number': '0012345678',
      'Confirm Account Number': '0012345678',
    },
    ask: (app) => app.press('Link Account'),
  },
]

test("the phone's Back button closes a question like Cancel, and keeps what the user typed", async () => {
  const app = await startOnPhone()
  for (const { ask, path, typed, what } of questions) {
    await open(app, path)
    for (const [label, text] of Object.entries(typed)) await app.enter(label, text)
    await ask(app)
    const question = app.page.getByRole('dialog').or(app.page.getByRole('listbox'))
    await question.waitFor()
    await back(app)
    await question.waitFor({ state: 'detached' })
    expect(app.page.url(), what).toContain(path)
    for (const [label, text] of Object.entries(typed))
      expect(await field(app, label).inputValue(), what).toBe(text)
  }
})

test("the phone's Back button opens the previous step, like the step's own Back button", async () => {
  const app = await startOnPhone()
  await control('request')
  await app.page.getByRole('link', { name: /Request of \$20\.00/ }).click()
  await app.press('Reject')
  await back(app)
  await app.page.getByRole('button', { name: 'Accept' }).waitFor()
  await back(app)

  await app.press('Send')
  await app.enter('To', 'luis@example.com')
  await app.page.keyboard.press('Enter')
  await app.enter('Amount', '12.50')
  await back(app)
  expect(await field(app, 'To').inputValue()).toBe('luis@example.com')
  await app.isAnswered()
  await field(app, 'To').press('Enter')
  expect(await field(app, 'Amount').inputValue()).toBe('12.50')
  await app.press('Cancel')

  await fillCash(app, 'Deposit money from linked account')
  const amount = app.page.getByLabel('Amount')
  await control('next', { call: '*', effect: 'hold', always: true })
  await amount.press('Enter')
  await app.isHeld()
  await back(app)
  expect(await amount.inputValue()).toBe('10.00')
  await control('clear')
})

test('Back in a locked phone app asks whether to close the app', async () => {
  const app = await startOnPhone()
  await app.page.evaluate(() => {
    const { controller } = globalThis as unknown as { controller: AppController }
    controller.events$.next({ name: 'user.pin.lock.activate' })
  })
  await app.sees('PIN Lock')
  await back(app)
  await app.sees('This action will close the app.')
})

test('Back in the sign-up opens the steps before, which keep their values, and then leaves the app', async () => {
  const app = await startApp({ path: '/?shell=android' })
  await app.press('Sign In')
  await app.page.getByRole('link', { name: 'Sign up' }).click()
  await app.enter('Mobile Number', '210 555 0177')
  await app.enter('Email Address', 'nadia@example.com')
  await app.page.keyboard.press('Enter')
  await field(app, 'Enter Code').focus()
  await expect.poll(() => onPhone(app, (phone) => phone.keyboardHeight)).toBeGreaterThan(0)
  await back(app)
  expect(await field(app, 'Email Address').inputValue()).toBe('nadia@example.com')
  await back(app)
  await app.sees('Welcome Back')
  await back(app)
  await app.sees('The app is in the background.')
})

test('Back on the first page of the onboarding leaves the app, and the form keeps what the user typed', async () => {
  const app = await startApp({ edition: 'casevault', path: '/?shell=android' })
  await app.enter('First Name', 'Marisol')
  await back(app)
  await app.press('Back to the app')
  expect(await field(app, 'First Name').inputValue()).toBe('Marisol')
})
