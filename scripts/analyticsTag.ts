/** Whence Google's tag is loaded. */
export const analyticsOrigin = 'https://www.googletagmanager.com'

/**
 * Counts visits. The tag would send the page's address, title and referrer by itself, and addresses here hold e-mail
 * addresses and tokens: it gets the same ones for every page. Nor does the page learn from which of ours it was opened.
 */
export const analyticsTag = (measurementID: string, host: string, title: string) => {
  const page = { page_location: `https://${host}/`, page_referrer: '', page_title: title }
  const config = [measurementID, page].map((part) => JSON.stringify(part).replaceAll('<', '\\u003c'))
  const start = `window.dataLayer=window.dataLayer||[];function gtag(){dataLayer.push(arguments)}gtag('js',new Date());gtag('config',${config})`
  return `<meta name="referrer" content="strict-origin"><script>${start}</script><script async src="${analyticsOrigin}/gtag/js?id=${encodeURIComponent(measurementID)}"></script>`
}
