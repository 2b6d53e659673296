import { expect, test } from 'vitest'
import { startTestApps } from './startApp'

const { startApp } = startTestApps()

/** Runs in the page, before the client does. */
const breakStorage = (way: string) => {
  const fail = () => {
    throw new DOMException(`The storage is ${way}`, way === 'full' ? 'QuotaExceededError' : 'SecurityError')
  }
  if (way === 'full') Storage.prototype.setItem = fail
  else
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(globalThis, name, { get: fail })
}

test.each(['full', 'blocked'])(
  'a user signs in, sends money and signs out although the storage is %s',
  async (way) => {
    const app = await startApp({ path: '/user/sign-in' })
    await app.page.addInitScript(breakStorage, way)
    await app.page.reload()
    await app.signIn('ana@example.com')
    await app.sees('Recent Transactions')
    const before = await app.balance()

    await app.sendMoney({ to: 'luis@example.com', amount: '25' })
    await app.press('Confirm')
    await app.sees('Sent')
    await app.press('Done')
    await app.sees('Recent Transactions')
    await expect.poll(() => app.balance()).toBeLessThan(before)

    await app.signOut()
    await app.page.locator('[type=password]').waitFor()
  },
)
