import { shell } from '../../core/services/shell'

interface Verification {
  /** The first page of the check. It usually belongs to the partner who checks the documents. */
  readonly url: string
  /** The origin of the page that ends the check. Messages from other pages are ignored. */
  readonly origin: string
  readonly appId: number
  /** The text of the button that closes the phone's browser. */
  readonly closeLabel: string
}

/**
 * "failure" includes a window that the user closed before the end. "blocked" and "unsafe" mean that no page was opened.
 */
type Result = 'success' | 'failure' | 'blocked' | 'unsafe'

/** Only the stand-in host on the developer's own machine may do without encryption. */
export const isSafe = (url: string) =>
  /^https:\/\//.test(url) || /^http:\/\/([\w-]+\.)*localhost(:\d+)?\//.test(url)

/** In ms. Gives the user time to read the result. */
const lastPageTime = 5000

let underWay: { readonly url: string; readonly show: () => void; readonly result: Promise<Result> } | null =
  null

/**
 * Opens an identity check that runs on web pages. Call this directly in the click handler, or the browser blocks the
 * window. If the check is already open, its window comes to the front.
 */
export const verifyInBrowser = async (verification: Verification): Promise<Result> => {
  if (!isSafe(verification.url)) return 'unsafe'
  if (underWay?.url === verification.url) {
    underWay.show()
    return underWay.result
  }
  const started = {
    url: verification.url,
    ...(shell ? inPhone(shell, verification) : inWindow(verification)),
  }
  underWay = started
  void started.result.finally(() => {
    if (underWay === started) underWay = null
  })
  return started.result
}

const inWindow = ({ appId, origin, url }: Verification) => {
  const opened = window.open(url)
  if (!opened) return { show: () => {}, result: Promise.resolve<Result>('blocked') }

  const result = new Promise<Result>((resolve) => {
    const end = (ending: Result) => {
      clearInterval(timer)
      window.removeEventListener('message', hear)
      resolve(ending)
    }
    const hear = ({ data, origin: sender, source }: MessageEvent) => {
      if (source !== opened || sender !== origin) return
      if (data !== 'DEBIT_IDENTITY_SUCCESS' && data !== 'DEBIT_IDENTITY_ERROR') return
      // With this id, the last page can use the look of the edition.
      opened.postMessage(String(appId), origin)
      setTimeout(() => opened.close(), lastPageTime)
      end(data === 'DEBIT_IDENTITY_SUCCESS' ? 'success' : 'failure')
    }
    window.addEventListener('message', hear)
    const timer = setInterval(() => {
      if (opened.closed) end('failure')
    }, 1000)
  })
  return { show: () => opened.focus(), result }
}

const inPhone = ({ openBrowser }: NonNullable<typeof shell>, verification: Verification) => {
  const { appId, closeLabel, origin, url } = verification
  const browser = openBrowser(url, { closeLabel })
  const result = new Promise<Result>((resolve) => {
    const end = (ending: Result) => {
      stopLoads()
      stopClose()
      resolve(ending)
    }
    const stopClose = browser.onClose(() => end('failure'))
    const stopLoads = browser.onLoad((page) => {
      if (new URL(page).origin !== origin) return
      // This script only changes the look of the page. The check has ended even if it fails.
      browser.runScript(`${origin}/pages/dist/whitelabels/${appId}/index.js`).catch(() => {})
      const timer = setTimeout(() => browser.close(), lastPageTime)
      // If the user closes this browser first, the timer must not close the next one.
      browser.onClose(() => clearTimeout(timer))
      end(page.includes('success') ? 'success' : 'failure')
    })
  })
  // The phone's browser already covers the wallet.
  return { show: () => {}, result }
}
