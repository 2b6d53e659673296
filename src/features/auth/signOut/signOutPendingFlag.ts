import { browserStorage } from '../../../core/services/browserStorage'

const storageKey = 'SIGN_OUT_PENDING'

/**
 * Set during a sign-out, and kept if the host could not be told. Then the next start of the client tells the host
 * before anything else.
 */
export const setSignOutPending = () => browserStorage.set(storageKey, 'EXIT')
export const clearSignOutPending = () => browserStorage.remove(storageKey)
export const signOutIsPending = () => browserStorage.get(storageKey) === 'EXIT'
