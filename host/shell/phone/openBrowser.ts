import type { Shell } from '../../../contract/Shell.ts'

/**
 * Simulates the browser inside the app with a separate window. Like the real browser, it reports each loaded page and
 * can run a script there. Pages of other origins need `host/cards/static/page.js` for this.
 */
export const openBrowser: Shell['openBrowser'] = (url) => {
  const opened = window.open(url, 'simulatedPhoneBrowser', 'width=420,height=800')
  const onLoad = new Set<(url: string) => void>()
  const onClose = new Set<() => void>()
  const scripts = new Map<string, () => void>()
  let last = ''

  const report = (page: string) => {
    if (page === last || page === 'about:blank') return
    last = page
    if (page) for (const listener of onLoad) listener(page)
  }
  /** The URL of the page. Empty while the page loads, undefined if the page has another origin. */
  const ownPage = () => {
    try {
      return opened?.document.readyState === 'complete' ? opened.location.href : ''
    } catch {
      return undefined
    }
  }
  const hear = ({ data, source }: MessageEvent) => {
    if (source !== opened) return
    if (data.hasLoaded) report(data.hasLoaded)
    scripts.get(data.hasRun)?.()
  }
  window.addEventListener('message', hear)
  const end = () => {
    clearInterval(timer)
    window.removeEventListener('message', hear)
  }
  const timer = setInterval(() => {
    if (!opened || opened.closed) {
      end()
      for (const listener of onClose) listener()
      return
    }
    const page = ownPage()
    if (page !== undefined) report(page)
  }, 200)

  const listen = <Listener>(listeners: Set<Listener>, listener: Listener) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }
  return {
    onLoad: (listener) => listen(onLoad, listener),
    onClose: (listener) => listen(onClose, listener),
    runScript: (address) =>
      new Promise((resolve, reject) => {
        if (!opened) return reject(new Error('The browser is closed.'))
        if (ownPage() === undefined) {
          scripts.set(address, resolve)
          opened.postMessage({ run: address }, '*')
          return
        }
        const script = opened.document.createElement('script')
        script.src = address
        script.onload = () => resolve()
        script.onerror = () => reject(new Error(`${address} did not run.`))
        opened.document.head.append(script)
      }),
    close: () => {
      end()
      opened?.close()
    },
  }
}
