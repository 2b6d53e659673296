import { browserStorage } from './browserStorage'

const storageKey = 'csrf-token'

/**
 * The token that proves to the API host that a call comes from this client. Any answer may contain a new one. All tabs
 * share the token, as they share the session.
 */
export const csrfTokenStore = {
  get: () => browserStorage.get(storageKey) ?? '',
  set: (token: string) => browserStorage.set(storageKey, token),
  clear: () => csrfTokenStore.set(''),
}

/** Adds the token to a URL exactly as the host sent it, without encoding. */
export const withCsrfToken = (url: string) =>
  `${url}${url.includes('?') ? '&' : '?'}_csrf=${csrfTokenStore.get()}`

export const isCsrfRefusal = (text: string) => text.replace(/[\r\n]/g, '').includes('invalid csrf token')
