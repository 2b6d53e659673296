import { expect, test } from 'vitest'
import { home, startTestApps } from './startApp'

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
