import { shell } from '../../core/services/shell'

interface Verification {
  /** Where it begins: usually a page of the partner who looks at the documents. */
  readonly url: string
  /** Whose page ends it. What any other page says does not count. */
  readonly origin: string
  readonly appId: number
  /** Of the button that closes the phone's browser. */
  readonly closeLabel: string
}

/** A window that was closed before the end is a failure; a blocked one never opened, nor did an unsafe address. */
type Result = 'success' | 'failure' | 'blocked' | 'unsafe'

/** Only the stand-in host, on the developer's own machine, does without encryption. */
export const isSafe = (url: string) =>
  /^https:\/\//.test(url) || /^http:\/\/([\w-]+\.)*localhost(:\d+)?\//.test(url)

/** ms; so long its reader sees how it ended. */
const lastPageTime = 5000

let underWay: { readonly url: string; readonly show: () => void; readonly result: Promise<Result> } | null =
  null

/**
 * Leads through an identity check that runs on web pages. Call it right at the press, or the browser blocks the window.
 * Another press meanwhile brings that window back to the front.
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
      // With this the last page takes on the look of the edition.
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
      // Only looks: without it the check has ended all the same.
      browser.runScript(`${origin}/pages/dist/whitelabels/${appId}/index.js`).catch(() => {})
      const timer = setTimeout(() => browser.close(), lastPageTime)
      // Whoever closes it first may have opened the next one by then.
      browser.onClose(() => clearTimeout(timer))
      end(page.includes('success') ? 'success' : 'failure')
    })
  })
  // The phone's browser covers the wallet.
  return { show: () => {}, result }
}
