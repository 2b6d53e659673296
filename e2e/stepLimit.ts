import { availableParallelism, loadavg } from 'node:os'

/** How long one step of a journey may take, in ms: the longer, the more others want the same processors. */
export const stepLimit = () => {
  const [load = 0] = loadavg()
  return 30_000 * Math.max(1, load / availableParallelism())
}
