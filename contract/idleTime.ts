/**
 * In ms. After this time without activity the client signs the user out, or locks a phone app. The host also ends the
 * sessions of browsers, in case the client is no longer running.
 */
export const idleTime = 10 * 60_000
