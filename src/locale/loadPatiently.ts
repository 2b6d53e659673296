const retryDelay = 2000

/** Loads a module that the screen can't do without. A lost network only delays it. */
export const loadPatiently = <Value>(loader: () => Promise<{ default: Value }>): Promise<Value> =>
  loader().then(
    (module) => module.default,
    () => new Promise((resolve) => setTimeout(() => resolve(loadPatiently(loader)), retryDelay)),
  )
