const storageKey = 'SIGN_OUT_PENDING'

/**
 * Set while a sign-out is under way and kept when the host could not be told: the next start of the client tells it
 * before anything else.
 */
export const setSignOutPending = () => localStorage.setItem(storageKey, 'EXIT')
export const clearSignOutPending = () => localStorage.removeItem(storageKey)
export const signOutIsPending = () => localStorage.getItem(storageKey) === 'EXIT'
