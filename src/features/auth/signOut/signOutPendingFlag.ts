import { browserStorage } from '../../../core/services/browserStorage'

const storageKey = 'SIGN_OUT_PENDING'

/**
 * Set while a sign-out is under way and kept when the host could not be told: the next start of the client tells it
 * before anything else.
 */
export const setSignOutPending = () => browserStorage.set(storageKey, 'EXIT')
export const clearSignOutPending = () => browserStorage.remove(storageKey)
export const signOutIsPending = () => browserStorage.get(storageKey) === 'EXIT'
