import { expect, test } from 'vitest'
import type { Message } from '../host/outbox/Outbox'
import { type App, startTestApps } from './startApp'

const { control, startApp } = startTestApps()
const home = '/dashboard/transactions/all'
const password = 'Windy-Kitchen8'

/** What the newest message holds in the place of the expression's group. */
const sent = async (app: App, expression: RegExp) => {
  const answer = await fetch(`http://localhost:${app.host.port}/outbox.json`)
  const [newest] = (await answer.json()) as Message[]
  return expression.exec(newest?.body ?? '')?.[1] ?? ''
}

const fill = async ({ page }: App, values: Readonly<Record<string, string>>) => {
  for (const [label, value] of Object.entries(values)) {
    await page.getByLabel(label, { exact: true }).fill(value)
  }
}

const choose = async ({ page }: App, label: string, option: string) => {
  await page.getByLabel(label, { exact: true }).fill(option)
  await page.getByRole('option', { name: option, exact: true }).click()
}

const enterCode = async (app: App) => {
  await app.sees('Enter Code')
  await fill(app, { 'Enter Code': await sent(app, /(\d{6})/) })
  await app.press('Next')
}

const nadia = {
  Password: password,
  'Confirm Password': password,
  'Legal First Name': 'Nadia',
  'Legal Last Name': 'Ortega',
}

const addressInTexas = {
  'Current Street Address 1': '12 Mesquite Lane',
  'Current City': 'San Antonio',
  'Current Zip Code': '78207',
}

test('someone in the United States becomes a user', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  await app.waitForPath('/user/sign-up/account/1')
  await app.press('Next')
  await app.sees('Mobile Number is required')
  await app.sees('Email is required')
  await fill(app, { 'Mobile Number': '210 555 0101', 'Email Address': 'nadia@example.com' })
  await app.press('Next')
  await app.sees('Mobile Number taken')
  await fill(app, { 'Mobile Number': '210 555 0177' })
  await app.press('Next')
  await enterCode(app)
  await fill(app, nadia)
  await app.press('Next')
  await app.sees('Street Address is required')
  await fill(app, addressInTexas)
  await choose(app, 'Current State', 'Texas')
  await app.press('Next')
  await app.press('Cancel')
  await app.press('Next')
  await app.press('Agree')
  await app.waitForPath(home)
  await app.sees('$0.00')

  const leftovers = await app.leftovers()
  expect(JSON.stringify(leftovers)).not.toContain(password)
})

test('the mailed link goes on in a browser that has never seen the sign-up', async () => {
  const app = await startApp({ path: '/user/sign-up' })
  await fill(app, { 'Mobile Number': '210 555 0177', 'Email Address': 'nadia+new@example.com' })
  await app.press('Next')
  await app.page.getByRole('link', { name: 'Verify your email instead' }).click()
  await app.sees('nadia+new@example.com')
  await app.sees('Sent an email to')

  const other = await startApp({ path: await sent(app, /(\/user\/\S+)/) })
  await other.sees('Verified the Email Address')
  await other.page.getByRole('link', { name: 'OK' }).click()
  await fill(other, { ...nadia, ...addressInTexas })
  await choose(other, 'Current State', 'Texas')
  await control('next', { call: 'SignUp', effect: 'drop', always: true })
  await other.press('Next')
  await other.press('Agree')
  await other.sees('Connection Failed')
  await control('clear')
  await other.press('Retry')
  await other.waitForPath(home)
})
