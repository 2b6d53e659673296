export const analyticsOrigin = 'https://www.googletagmanager.com'

/**
 * Google's tag, which counts visits. By itself it would send each page's address, title and referrer, but our addresses
 * can contain e-mail addresses and tokens. So it gets the same values for every page, and `strict-origin` reduces the
 * referrer to our origin.
 */
export const analyticsTag = (measurementID: string, host: string, title: string) => {
  const page = { page_location: `https://${host}/`, page_referrer: '', page_title: title }
  const config = [measurementID, page].map((part) => JSON.stringify(part).replaceAll('<', '\\u003c'))
  const start = `window.dataLayer=window.dataLayer||[];function gtag(){dataLayer.push(arguments)}gtag('js',new Date());gtag('config',${config})`
  return `<meta name="referrer" content="strict-origin"><script>${start}</script><script async src="${analyticsOrigin}/gtag/js?id=${encodeURIComponent(measurementID)}"></script>`
}
