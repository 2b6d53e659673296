const retryDelay = 2000

/** Loads a part of the client that a user can't do without. A lost network only delays it. */
export const loadPatiently = <Module>(load: () => Promise<Module>): Promise<Module> =>
  load().catch(() => new Promise((resolve) => setTimeout(() => resolve(loadPatiently(load)), retryDelay)))
