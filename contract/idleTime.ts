/** Whoever does nothing for so long is signed out, by the client while it runs and by the host when it is gone. */
export const idleTime = 10 * 60_000
