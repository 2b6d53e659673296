const interval = 30_000
let blockedUntil = 0

/** Who has just signed out is not asked for finger or face again at once. */
export const blockBiometric = () => {
  blockedUntil = Date.now() + interval
}
export const unblockBiometric = () => {
  blockedUntil = 0
}
export const isBiometricBlocked = () => Date.now() < blockedUntil
