import type { Shell } from '../../../contract/Shell.ts'

/** The browser inside the app, as a window of its own. Like the real one it sees pages load and can add a script. */
export const openBrowser: Shell['openBrowser'] = (url) => {
  const opened = window.open(url, 'simulatedPhoneBrowser', 'width=420,height=800')
  const onLoad = new Set<(url: string) => void>()
  const onClose = new Set<() => void>()
  let last = ''

  /** Pages of other origins keep their address to themselves. */
  const loadedPage = () => {
    try {
      return opened?.document.readyState === 'complete' ? opened.location.href : ''
    } catch {
      return ''
    }
  }
  const timer = setInterval(() => {
    if (!opened || opened.closed) {
      clearInterval(timer)
      for (const listener of onClose) listener()
      return
    }
    const page = loadedPage()
    if (page === last || page === 'about:blank') return
    last = page
    if (page) for (const listener of onLoad) listener(page)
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
        const script = opened.document.createElement('script')
        script.src = address
        script.onload = () => resolve()
        script.onerror = () => reject(new Error(`${address} did not run.`))
        opened.document.head.append(script)
      }),
    close: () => {
      clearInterval(timer)
      opened?.close()
    },
  }
}
