import { expect, test } from 'vitest'
import { startTestApps } from './startApp'

const { startApp } = startTestApps()

/** Opens a page in a browser without the Navigation API. Safari has it from 26.2 on, Firefox from 147 on. */
const startOldApp = async (options: Parameters<typeof startApp>[0]) => {
  const app = await startApp(options)
  await app.page.addInitScript(() => Object.defineProperty(globalThis, 'navigation', { value: undefined }))
  await app.page.reload()
  return app
}

test('a page that is opened by its address begins at its top, and a reload returns to the same place', async () => {
  const { origin, page } = await startOldApp({ path: '/legal/US/user-agreement' })
  const place = () => page.evaluate(() => scrollY)
  const heading = page.locator('main h2').first()
  await heading.waitFor()
  await page.mouse.wheel(0, 1000)
  await expect.poll(place).toBe(1000)
  await page.reload()
  await expect.poll(place).toBe(1000)

  await page.goto(`${origin}/legal/US/privacy-policy`)
  await heading.waitFor()
  // A page that returns to its former place does so when its content has come.
  await page.waitForTimeout(200)
  expect(await place()).toBe(0)
})

test("after the sign-up's own Back, the browser's Back leaves the sign-up", async () => {
  const app = await startOldApp({ path: '/user/sign-in' })
  const { page } = app
  await page.getByRole('link', { name: 'Sign up' }).click()
  await app.enter('Mobile Number', '210 555 0177')
  await app.enter('Email Address', 'nadia@example.com')
  await app.press('Next')
  await app.sees('Enter Code')
  await app.press('Back')
  await app.waitForPath('/user/sign-up/account/1')
  await page.goBack()
  await app.waitForPath('/user/sign-in')
})
