import { browserStorage } from './browserStorage'

const storageKey = 'csrf-token'

/**
 * The token that proves to the API host that a call comes from this client. Any answer may bring a new one, to another
 * tab as well: they share it as they share the session.
 */
export const csrfTokenStore = {
  get: () => browserStorage.get(storageKey) ?? '',
  set: (token: string) => browserStorage.set(storageKey, token),
  clear: () => csrfTokenStore.set(''),
}

/** The token stands in the address as it came; a repeat of the call keeps the token of the first attempt. */
export const withCsrfToken = (url: string) =>
  `${url}${url.includes('?') ? '&' : '?'}_csrf=${csrfTokenStore.get()}`

export const isCsrfRefusal = (text: string) => text.replace(/[\r\n]/g, '').includes('invalid csrf token')
