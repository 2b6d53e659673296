let count = 0

/** How many calls to the API host still wait for their answer, their repeats included. */
export const callsInFlight = {
  get count() {
    return count
  },
  /** Gives the function that ends the call. */
  begin: () => {
    count += 1
    let hasEnded = false
    return () => {
      if (!hasEnded) count -= 1
      hasEnded = true
    }
  },
}
