const interval = 30_000
let blockedUntil = 0

/** Users who have just signed out are not asked for a fingerprint or face again at once. */
export const blockBiometric = () => {
  blockedUntil = Date.now() + interval
}
export const unblockBiometric = () => {
  blockedUntil = 0
}
export const isBiometricBlocked = () => Date.now() < blockedUntil
