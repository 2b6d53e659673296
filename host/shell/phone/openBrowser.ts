import type { Shell } from '../../../contract/Shell.ts'

/**
 * The browser inside the app, as a window of its own. Like the real one it sees pages load and can add a script; pages
 * of other origins help it with that (`host/cards/static/page.js`).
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
  /** Undefined for a page of another origin, which keeps its address to itself. */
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
