import { isFileGone, offerReload } from './deletedFiles'

/**
 * Loads a part of the client that the user needs. Retries until it succeeds, because the network may only be down for a
 * while.
 */
export const importWithRetry = <Module>(load: () => Promise<Module>): Promise<Module> =>
  load().catch((error) => {
    const isGone = isFileGone(error)
    if (isGone) offerReload()
    // In ms. Each retry for a deleted file would show the notice again.
    const retryDelay = isGone ? 30_000 : 2000
    return new Promise((resolve) => setTimeout(() => resolve(importWithRetry(load)), retryDelay))
  })
