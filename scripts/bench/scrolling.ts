import type { Browser } from 'playwright-core'
import { slowdown } from './slowPhone'

/** Milliseconds of the longest frame while a finger flings a list of 10,000 rows, at so many px a second. */
export const longestFrame = async (browser: Browser, url: string, speed: number) => {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await page.goto(`${url}?people`)
  await page.getByRole('listitem').nth(9).waitFor()
  const cdp = await page.context().newCDPSession(page)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const frames = await page.evaluateHandle(() => {
    const lengths: number[] = []
    void (async () => {
      for (let before = performance.now(); ; ) {
        const now = await new Promise<number>(requestAnimationFrame)
        lengths.push(now - before)
        before = now
      }
    })()
    return lengths
  })
  await cdp.send('Input.synthesizeScrollGesture', { x: 200, y: 600, yDistance: -speed * 3, speed })
  const longest = await frames.evaluate((lengths) => Math.max(...lengths))
  await page.close()
  return Math.round(longest)
}
