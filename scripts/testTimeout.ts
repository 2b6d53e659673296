import { availableParallelism, loadavg } from 'node:os'

/** How long a step of a test may take, in ms: `quiet` on a quiet machine, longer the more others want the same processors. */
export const testTimeout = (quiet = 30_000) => {
  const [load = 0] = loadavg()
  return quiet * Math.max(1, load / availableParallelism())
}
