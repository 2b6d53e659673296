import { expect, test } from 'vitest'
import type { App } from '../startApp'
import { testHurries } from './testHurries'

const fill = async (app: App) => {
  await app.press('Send')
  await app.enter('To', 'luis@example.com')
  await app.press('Next')
  await app.enter('Amount', '10.00')
}

const { control, slowDown, startApp } = testHurries({
  fill,
  form: /^\/wallet\/send-money\/user/,
  confirm: /^\/wallet\/send-money\/id\/\d+\/confirm$/,
  receipt: /^\/wallet\/send-money\/id\/\d+\/order$/,
  twoBacks: /^\/wallet\/send-money\/user/,
  sides: 1,
  cents: 1000,
})

test('after two quick searches, the person on the screen gets the money', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  // Her home page also loads the people whom she knows.
  await app.sees('Recent Transactions')
  const lastAnswer = await slowDown(app)
  await app.press('Send')
  await app.enter('To', 'luis@example.com')
  await app.press('Next')
  // While the first search runs, the user can't choose another person.
  await page.getByRole('option', { name: /Luis/, disabled: true }).waitFor()
  await app.press('Cancel')
  await app.press('Send')
  await app.enter('To', 'teresa@example.com')
  await app.press('Next')
  await lastAnswer()
  await app.enter('Amount', '10.00')
  await app.sees('Teresa Ibarra')
  await app.press('Next')
  await app.press('Confirm')
  await app.sees(/You sent .*Teresa|Teresa Ibarra/)
  await app.sees('Send Money Receipt')
})

test('the second of two quick taps on Next does not press Confirm, which has just replaced Next', async () => {
  const app = await startApp({ user: 'ana' })
  await fill(app)
  await app.page.locator('#next').evaluate(async (next: HTMLElement) => {
    const { height, left, top, width } = next.getBoundingClientRect()
    next.click()
    while (next.isConnected || !document.querySelector('#next')) await new Promise(requestAnimationFrame)
    const tapped = document.elementFromPoint(left + width / 2, top + height / 2)
    if (tapped instanceof HTMLElement) tapped.click()
  })
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
})

test('a late tap on Cancel does not press the button that the receipt has in its place', async () => {
  const app = await startApp({ user: 'ana' })
  await fill(app)
  await app.press('Next')
  await app.sees('Confirm Transfer')
  const pressed = app.page.getByRole('button', { name: 'Cancel' }).evaluate(async (cancel) => {
    const { height, left, top, width } = cancel.getBoundingClientRect()
    while (!document.querySelector('[aria-label=Archive]')) await new Promise(requestAnimationFrame)
    return document.elementFromPoint(left + width / 2, top + height / 2)?.closest('button')?.ariaLabel
  })
  await app.press('Confirm')
  expect(await pressed).toBeUndefined()
})

test('an account that loads late neither ends nor pays a transfer that the user has begun meanwhile', async () => {
  const app = await startApp({ user: 'ana' })
  const lastAnswer = await slowDown(app, 'AccountQuery')
  await app.press('Card')
  await fill(app)
  await lastAnswer()
  await app.press('Next')
  await app.sees('Confirm Transfer')
  await app.press('Confirm')
  await app.press('Done')
  await app.page.getByRole('heading', { name: 'Cash' }).waitFor()
})

test("during a long wait the page says so, and the user can't change the form", async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await fill(app)
  const lastAnswer = await slowDown(app)
  await app.press('Next')
  await app.sees('This is taking longer than usual.')
  expect(await page.locator('form :is(input, select):enabled:not([hidden], [type=submit])').count()).toBe(0)
  await lastAnswer()
  await app.sees('Confirm Transfer')
  await page.getByText('This is taking longer').waitFor({ state: 'detached' })
})

test('while a confirmation is being sent, the page does not ask for it again', async () => {
  const app = await startApp({ user: 'ana' })
  const { page } = app
  await fill(app)
  await app.press('Next')
  await app.sees('Confirm Transfer')
  const lastAnswer = await slowDown(app, 'PUT /server/wallet/transfer/accept')
  await app.press('Confirm')
  await app.isHeld()
  await page.goBack()
  // The client keeps asking for the state of the transaction, which the host still calls open.
  for (let answers = 0; answers < 2; answers++) await page.waitForResponse(/operationName=ReloadQuery/)
  await app.sees("We don't know yet")
  await lastAnswer()
  await app.sees('Send Money Receipt')
})

test('a confirmation opens the receipt even if all its answers are lost', async () => {
  const app = await startApp({ user: 'ana' })
  await fill(app)
  await app.press('Next')
  await app.sees('Confirm Transfer')
  // Live events don't report the confirmation either.
  await control('sockets', { refuse: true })
  await control('next', { call: 'PUT /server/wallet/transfer/accept', effect: 'drop', always: true })
  await control('next', { call: 'ReloadQuery', effect: 'fail', always: true })
  await app.press('Confirm')
  await app.sees("We don't know yet")
  await control('clear')
  await app.sees('Send Money Receipt')
})
