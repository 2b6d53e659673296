import type { Browser, Cookie } from 'playwright-core'

/** How many times slower a cheap phone is than this machine. */
export const slowdown = 4
const network = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
}

interface Answer {
  readonly id?: number
  readonly result?: unknown
  readonly error?: { readonly message: string }
}

/**
 * Opens a new tab with an empty cache. Playwright's own pages watch every script for errors, which takes a third of the
 * start. So this tab is opened without them.
 */
const openTab = async (browser: Browser) => {
  const driver = await browser.newBrowserCDPSession()
  const { browserContextId } = await driver.send('Target.createBrowserContext')
  const place = { browserContextId, width: 390, height: 844 }
  const { targetId } = await driver.send('Target.createTarget', { url: 'about:blank', ...place })
  const { sessionId } = await driver.send('Target.attachToTarget', { targetId, flatten: false })

  const waiting = new Map<number, (answer: Answer) => void>()
  driver.on('Target.receivedMessageFromTarget', ({ message }) => {
    const answer = JSON.parse(message) as Answer
    waiting.get(answer.id ?? 0)?.(answer)
  })
  const send = async <Result>(method: string, params: object = {}) => {
    const id = waiting.size + 1
    const answer = new Promise<Answer>((resolve) => waiting.set(id, resolve))
    const message = JSON.stringify({ id, method, params })
    await driver.send('Target.sendMessageToTarget', { message, sessionId })
    const { error, result } = await answer
    if (error) throw new Error(`${method}: ${error.message}`)
    return result as Result
  }
  const close = async () => {
    await driver.send('Target.disposeBrowserContext', { browserContextId })
    await driver.detach()
  }
  return { close, send }
}

/** The time in ms from requesting the page until an element that matches the selector is on the screen. */
export const paintedAfter = async (
  browser: Browser,
  url: string,
  selector: string,
  cookies: readonly Cookie[] = [],
) => {
  const { close, send } = await openTab(browser)
  await send('Network.enable')
  await send('Network.setCookies', { cookies: cookies.map(({ name, value }) => ({ name, value, url })) })
  await send('Network.emulateNetworkConditions', network)
  await send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await send('Page.enable')
  await send('Page.addScriptToEvaluateOnNewDocument', {
    source: `new MutationObserver((_, observer) => {
      if (!document.querySelector(${JSON.stringify(selector)})) return
      observer.disconnect()
      requestAnimationFrame(() => setTimeout(() => { globalThis.paintedAt = performance.now() }))
    }).observe(document, { childList: true, subtree: true })`,
  })
  await send('Page.navigate', { url })
  for (;;) {
    await new Promise((resolve) => setTimeout(resolve, 100))
    const expression = 'globalThis.paintedAt'
    const { result } = await send<{ result: { value?: number } }>('Runtime.evaluate', { expression })
    if (result.value === undefined) continue
    await close()
    return result.value
  }
}
