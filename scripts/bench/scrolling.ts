import type { Page } from 'playwright-core'

/** The longest frame in ms while the user does something on the page. */
export const longestFrameOf = async (page: Page, action: () => Promise<unknown>) => {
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
  await action()
  const longest = await frames.evaluate((lengths) => Math.max(...lengths))
  return Math.round(longest)
}

/** The longest frame in ms while a finger scrolls through the list on a page. `speed` is in px per second. */
export const longestFrame = async (page: Page, speed: number) => {
  await page.getByRole('listitem').nth(9).waitFor()
  const cdp = await page.context().newCDPSession(page)
  return longestFrameOf(page, () =>
    cdp.send('Input.synthesizeScrollGesture', { x: 200, y: 600, yDistance: -speed * 3, speed }),
  )
}
