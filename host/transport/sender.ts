/**
 * A page of another site or port can send text and forms without being asked for permission, but not JSON. "text/plain; json"
 * is text.
 */
export const isJson = (contentType = '') =>
  contentType.split(';')[0]?.trim().toLowerCase() === 'application/json'

/**
 * Whether a page that isn't this host's own opens a socket, for which no browser asks permission. "null" hides where it comes
 * from. A phone app has no origin, or one under a scheme of its own, which no site can have.
 */
export const isForeignPage = (origin = '', ownHost = '') =>
  origin === 'null' || (/^https?:/.test(origin) && new URL(origin).host !== ownHost)
