/**
 * Browsers let pages of other sites and ports send text and forms to this host without asking it first, but not JSON.
 * "text/plain; json" is text.
 */
export const isJson = (contentType = '') =>
  contentType.split(';')[0]?.trim().toLowerCase() === 'application/json'

/**
 * Whether a socket is opened by a page that is not this host's own. Browsers let any page open a socket without asking
 * the host first. The origin "null" hides where the page comes from. A phone app has no origin, or one with its own
 * scheme, which no site can have.
 */
export const isForeignPage = (origin = '', ownHost = '') =>
  origin === 'null' || (/^https?:/.test(origin) && new URL(origin).host !== ownHost)
