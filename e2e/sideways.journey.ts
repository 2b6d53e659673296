import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { fillCash } from './fillCash'
import { type App, home, startTestApps } from './startApp'

const { control, startApp } = startTestApps()

/** In px. An iPhone reports this for both edges, whichever of them its camera covers. */
const covered = 47

/** Texts and controls at the edges of the screen. Runs in the page. */
const contentAtEdges = (edge: number) =>
  [...document.querySelectorAll('body *')]
    .filter((element) => {
      const hasText = [...element.childNodes].some(
        (node) => node.nodeType === Node.TEXT_NODE && node.nodeValue?.trim(),
      )
      const { left, right, width } = element.getBoundingClientRect()
      return (
        (hasText || element.matches('a, button')) &&
        element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
        width > 1 &&
        (left < edge || right > innerWidth - edge)
      )
    })
    .map(({ outerHTML }) => outerHTML.slice(0, 200))

test('on an iPhone that is held sideways, the camera covers neither the page nor a notice or the menu', async () => {
  const app = await startApp({ user: 'ana', viewport: { width: 844, height: 390 } })
  const { page } = app
  const browser = await page.context().newCDPSession(page)
  const insets = { left: covered, right: covered }
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets })
  await app.waitForPath(home)
  await app.sees('Recent Transactions')
  await control('send-money')
  await app.sees('Received $20.00')
  expect(await page.evaluate(contentAtEdges, covered)).toEqual([])
  await app.press('Menu')
  await app.sees('Sign Out')
  expect(await page.evaluate(contentAtEdges, covered)).toEqual([])
})

/** The window of a laptop at a zoom of 400 %. */
const lowWindow = { width: 341, height: 160 }

/** Whether nothing covers the element, and no edge cuts it off. */
const isWhole = (element: Locator) =>
  element.evaluate((shown) => {
    const { bottom, left, right, top } = shown.getBoundingClientRect()
    return [top + 1, bottom - 1].every((y) =>
      shown.contains(document.elementFromPoint((left + right) / 2, y)),
    )
  })

/** Scrolls down with the keyboard until the user sees the whole text. */
const readOn = async ({ page }: App, text: string) => {
  const element = page.getByText(text).filter({ visible: true }).last()
  await element.waitFor()
  for (let presses = 0; presses < 40 && !(await isWhole(element)); presses++) {
    await page.keyboard.press('ArrowDown')
    // The page scrolls smoothly.
    await page.waitForTimeout(150)
  }
  expect(await isWhole(element), text).toBe(true)
}

const send = (app: App, to: string) => app.sendMoney({ to, amount: '25.00', message: 'For the tickets' })

test.each<{ what: string; open: (app: App) => Promise<unknown>; texts: [string, ...string[]] }>([
  {
    what: 'a payment before it is confirmed',
    open: (app) => send(app, 'luis@example.com'),
    texts: ['Confirm Transfer', '$25.00', 'Luis Ángel Morales', 'Confirm'],
  },
  {
    what: 'an agreement',
    open: async (app) => {
      await fillCash(app, 'Withdraw money to linked account')
      await app.press('Next')
      await app.press('Confirm')
    },
    texts: ['Authorization Agreement', 'User Agreement', 'Agree'],
  },
  {
    what: 'an invitation',
    open: async (app) => {
      await app.press('Send')
      await app.enter('To', 'nadia@example.com')
      await app.press('Next')
    },
    texts: ['Invite this person?', 'Cancel', 'Invite'],
  },
  { what: 'the menu', open: (app) => app.press('Menu'), texts: ['Ana Lucía Morales', 'Profile', 'Sign Out'] },
])('at a zoom of 400 %, the user can read $what from the beginning to the end', async ({ open, texts }) => {
  const app = await startApp({ user: 'ana', viewport: lowWindow })
  await open(app)
  await app.sees(texts[0])
  // Dialogs ignore keys and taps at first.
  await app.page.waitForTimeout(500)
  for (const text of texts) await readOn(app, text)
})

test('at a zoom of 400 %, Back returns to the same place of a receipt', async () => {
  const app = await startApp({ user: 'ana', viewport: lowWindow })
  await send(app, 'luis@example.com')
  await app.press('Confirm')
  await app.sees('Send Money Receipt')
  const link = app.page.getByRole('link', { name: 'Refund Procedures' })
  await app.press(link)
  await app.page.locator('main [lang]').first().waitFor()
  await app.page.goBack()
  await link.waitFor()
  await expect.poll(() => isWhole(link)).toBe(true)
})
