import { createHash } from 'node:crypto'
import { analyticsOrigin } from './analyticsTag.ts'
import { outsideServices } from './outsideServices.ts'

const { apiKeys, chat, plaid, sentry } = outsideServices
const reportsHost = sentry.host ? `https://${sentry.host}` : ''
const mapHosts = apiKeys.google.geocode ? 'https://*.googleapis.com https://*.gstatic.com' : ''
// Scripts come from none of these: they would let others in.
const mapPages = mapHosts && 'https://*.google.com'
const mapPictures = mapHosts && 'https://*.googleusercontent.com'
const mapBlobs = mapHosts && 'blob:'
// Its dialog and its API have names beside that of its script.
const plaidHosts = plaid.script
  ? `https://*.${new URL(plaid.script).hostname.split('.').slice(-2).join('.')}`
  : ''
const chatHost = chat.region && `wss://tsock.${chat.region}.twilio.com`

const hashed = (text = '') => `'sha256-${createHash('sha256').update(text).digest('base64')}'`

/** The hashes of what stands in the page's own elements of a kind. */
const inlineHashes = (html: string, tag: 'script' | 'style') =>
  [...html.matchAll(new RegExp(`<${tag}(?![^>]*\\ssrc=)[^>]*>([\\s\\S]*?)</${tag}>`, 'g'))].map(([, text]) =>
    hashed(text),
  )

/**
 * The content policy of a finished page: its inline scripts and styles are allowed by their hashes.
 * `host` is the API host's name with its port.
 */
export const contentPolicyFor = (html: string, host: string, isLive = false) => {
  // The toolkit makes empty style elements and fills them by script; with live reload they hold text, as a map's do.
  // Plaid's dialog is laid over the page by a style attribute.
  const styles =
    isLive || mapHosts || plaid.script
      ? `'unsafe-inline'`
      : [hashed(), ...inlineHashes(html, 'style')].join(' ')
  const measuring = html.includes(analyticsOrigin)
    ? `${analyticsOrigin} https://*.google-analytics.com https://*.analytics.google.com`
    : ''
  return [
    `default-src 'self' ${mapHosts}`,
    // The layout engine of PDF files is WebAssembly, loaded from a data address.
    `script-src 'self' 'wasm-unsafe-eval' ${mapHosts} ${mapBlobs} ${plaid.script} ${measuring && analyticsOrigin} ${inlineHashes(html, 'script').join(' ')}`,
    `style-src 'self' ${mapHosts} ${styles}`,
    // Large spreadsheets are packed by a worker whose script is made on the spot, as a map's is.
    `worker-src 'self' blob:`,
    `img-src 'self' blob: data: ${mapHosts} ${mapPages} ${mapPictures} ${measuring}`,
    // The API host may have another name than the page, and older Safari does not count the socket as 'self'.
    `connect-src 'self' ${host} ws://${host} wss://${host} data: ${reportsHost} ${mapHosts} ${mapPages} ${mapBlobs} ${plaidHosts} ${chatHost} ${measuring}`,
    `frame-src 'self' ${mapHosts} ${mapPages} ${plaidHosts}`,
    `object-src 'none'`,
    `base-uri 'none'`,
    `form-action 'self'`,
    `frame-ancestors 'none'`,
  ]
    .map((rule) => rule.replace(/ +/g, ' ').trim())
    .join('; ')
}
