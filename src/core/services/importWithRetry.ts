const retryDelay = 2000

/**
 * Loads a part of the client that the user needs. Retries until it succeeds, because the network may only be down for a
 * while.
 */
export const importWithRetry = <Module>(load: () => Promise<Module>): Promise<Module> =>
  load().catch(() => new Promise((resolve) => setTimeout(() => resolve(importWithRetry(load)), retryDelay)))
