let blockedUntil = 0

/**
 * Who has just chosen the password is not asked for a finger again at once. A restart of the client ends the block too.
 */
export const blockBiometricUntil = ({ interval }: { readonly interval: number }) => {
  blockedUntil = Date.now() + interval
}
export const blockBiometricInvalidate = () => {
  blockedUntil = 0
}
export const isBiometricBlocked = () => Date.now() < blockedUntil
