import { expect, test } from 'vitest'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

const linking = '/wallet/banks/link/plaid'
const bank = 'Harbor & Pine Credit Union'
const connect = 'Connect a bank account with Plaid.'
const linked = `Your ${bank} account has been linked.`

/** The keys that the client stores while the user is on the bank's page. */
const keptForReturn = async (app: App) =>
  Object.keys((await app.leftovers()).storage).filter((key) => /plaid\.|oauth_state_id/.test(key))

const signedIn = async () => {
  const app = await startApp({ user: 'ana' })
  await app.waitForPath(home)
  return app
}

test("a user links a bank on the bank's own sign-in page, also after a reload, and only once", async () => {
  const app = await signedIn()
  const { page } = app
  expect(await page.locator('script[src*=plaid]').count()).toBe(0)

  const chooseBank = async () => {
    await app.goTo(linking)
    await app.press(connect)
    await app.press(bank)
  }
  await chooseBank()
  // The bank returns to a page that can't continue before it is reloaded.
  await control('next', { call: 'GET /plaid/link.js', effect: 'hold' })
  await app.press('Sign in and share')
  await app.isHeld('GET /plaid/link.js')
  await page.reload()
  await app.sees(linked)
  await control('clear')
  expect(new URL(page.url()).search).toBe('')
  expect(await keptForReturn(app)).toEqual([])

  await app.goTo(home)
  await chooseBank()
  await control('next', { call: 'BankLinkPlaidConfirm', effect: 'hold' })
  await app.press('Sign in and share')
  await app.sees('Loading your linked bank account.')
  await control('clear')
  await app.sees('Account already exists')
  await app.press('Try Again')
  await app.press(connect)
  await app.sees('Choose your bank')
})

test('a user who must link a bank for a deposit returns to the deposit, and Back skips the linking', async () => {
  const app = await startApp({ user: 'ana', edition: 'tarnel' })
  await app.waitForPath(home)
  const deposit = '/wallet/deposit/currency/USD/general'
  await app.goTo(deposit)
  await app.page.getByRole('link', { name: 'Link your bank account' }).click()
  await app.press(connect)
  await app.press(bank)
  await app.press('Sign in and share')
  await app.sees(linked)
  await app.page.getByRole('link', { name: 'Done' }).click()
  await app.waitForPath(deposit)
  await app.page.getByLabel(/Amount to deposit/).waitFor()
  await app.page.goBack()
  await app.waitForPath(home)
})

test.each([
  { platform: 'ios', isStopped: false },
  // An Android phone also asks whether the user wants notifications.
  { platform: 'android', isStopped: true },
])('on $platform a link leads the user from the bank back to the app', async ({ isStopped, platform }) => {
  const app = await startApp({ path: `/?shell=${platform}` })
  await app.press('Sign In')
  await app.signIn('ana@example.com')
  if (platform === 'android') await app.press('Disable')
  await app.sees('Recent Transactions')
  await app.goTo(`#${linking}`)
  await app.press(connect)
  const opened = app.page.waitForEvent('popup')
  await app.press(bank)
  const bankPage = await opened
  await app.sees('The app is in the background.')
  await app.page.waitForURL(/#\/dashboard/)
  if (isStopped) await app.page.reload()

  // The page closes before the click has ended.
  await bankPage
    .getByRole('button', { name: 'Sign in and share' })
    .evaluate((button: HTMLElement) => setTimeout(() => button.click()))
  if (isStopped) await app.signIn('ana@example.com')
  await app.sees(linked)
  expect(await keptForReturn(app)).toEqual([])
})

const otherBank = [connect, 'First Prairie Savings']
const failure = 'Unexpected error during bank linking'

test.each([
  { call: 'GET /plaid/link.js', before: [], says: failure, after: ['Try Again', ...otherBank] },
  { call: 'POST /plaid/accounts', before: otherBank, says: failure, after: otherBank },
  { call: 'BankLinkPlaidConfirm', before: otherBank, says: "We don't know yet", after: ['Try Again'] },
])('if $call gets no answer, the next attempt links the bank', async ({ after, before, call, says }) => {
  const app = await signedIn()
  await control('next', { call, effect: 'drop', always: true })
  await app.goTo(linking)
  for (const name of before) await app.press(name)
  await app.sees(says)
  await control('clear')
  for (const name of after) await app.press(name)
  await app.sees('Your First Prairie Savings account has been linked.')
})

test('a user who leaves the linking can start it again, and the sign-out deletes its data', async () => {
  const app = await signedIn()
  await control('next', { call: 'GET /plaid/link.js', effect: 'hold' })
  const loaded = app.page.waitForResponse('**/plaid/link.js')
  await app.page.evaluate((path) => history.pushState(null, '', path), linking)
  await app.page.locator('script[src*=plaid]').waitFor({ state: 'attached' })
  await app.goTo(home)
  await control('clear')
  await loaded
  expect(await keptForReturn(app)).toEqual([])

  await app.goTo(linking)
  await app.press(connect)
  await app.press('Exit')
  await app.page.getByRole('button', { name: connect }).waitFor()
  expect(await keptForReturn(app)).toEqual(['plaid.linktoken'])
  await app.goTo(home)
  await app.page.evaluate(() => {
    const [owner] = localStorage.getItem('plaid.linktoken')?.split(' ') ?? []
    localStorage.setItem('plaid.linktoken', `${owner} ended ${Date.now() - 31 * 60_000}`)
  })
  await app.goTo(linking)
  await app.press(connect)
  await app.press('Exit')
  await app.goTo(home)
  await app.signOut()
  await app.page.locator('[type=password]').waitFor()
  expect(await keptForReturn(app)).toEqual([])
})

test('only the user who went to the bank can finish the linking', async () => {
  const app = await signedIn()
  const { page } = app
  await page.goto(`${app.origin}/plaid-oauth?oauth_state_id=harbor-pine`)
  await page.waitForURL(`${app.origin}${linking}`)
  await app.sees(failure)
  await app.press(connect)
  await app.press(bank)
  const signIn = page.getByRole('button', { name: 'Sign in and share' })
  await signIn.waitFor()

  // Meanwhile the session ends, and another user signs in to the same browser.
  await page.context().clearCookies()
  await signIn.click()
  await app.signIn('luis@example.com')
  // The bank leads back to the page, which doesn't go on with the linking of the first user.
  await app.waitForPath(linking)
  await app.press(connect)
  await app.press('First Prairie Savings')
  await app.sees('Your First Prairie Savings account has been linked.')
})

test('outside the United States the page says that banks cannot be linked', async () => {
  const app = await startApp({ user: 'ana', edition: 'obrin' })
  await app.waitForPath(home)
  await app.goTo(linking)
  await app.sees('Bank linking is not available for your country at this time.')
  expect(await app.page.locator('script[src*=plaid]').count()).toBe(0)
})
