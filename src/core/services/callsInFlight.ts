let count = 0

/** Counts the calls to the API host that have no answer yet, including those that are being retried. */
export const callsInFlight = {
  get count() {
    return count
  },
  /** Returns the function to call when the call has ended. */
  begin: () => {
    count += 1
    let hasEnded = false
    return () => {
      if (!hasEnded) count -= 1
      hasEnded = true
    }
  },
}
