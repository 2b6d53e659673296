import type { User } from '../../../../contract/records'

/** Signed out, locked, signed in, or signed in with a password that must be changed. */
const FAILURE = false
export const LOCKED = 'LOCKED'
export const SUCCESS = true
export const NEEDS_PASSWORD_UPDATE = 'NEEDS_PASSWORD_UPDATE'

export type AuthState = boolean | typeof LOCKED | typeof NEEDS_PASSWORD_UPDATE

export const authStateOf = ({ auth, id, needsPasswordUpdate }: User): AuthState => {
  if (!id) return FAILURE
  if (auth.locked) return LOCKED
  return needsPasswordUpdate ? NEEDS_PASSWORD_UPDATE : SUCCESS
}
