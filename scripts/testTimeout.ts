import { availableParallelism, loadavg } from 'node:os'

/**
 * The timeout for a step of a test, in ms: `quiet` on a quiet machine, and more if other programs use the processors.
 */
export const testTimeout = (quiet = 30_000) => {
  const [load = 0] = loadavg()
  return quiet * Math.max(1, load / availableParallelism())
}
