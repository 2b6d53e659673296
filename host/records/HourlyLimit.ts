const mostPerHour = 10

/** Keeps a user from having too many messages sent to somebody who may be a stranger. */
export class HourlyLimit {
  readonly #moments = new Map<number, readonly number[]>()

  /** Counts one more, unless there were too many. */
  allows(userID: number) {
    const recent = (this.#moments.get(userID) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= mostPerHour) return false
    this.#moments.set(userID, [...recent, Date.now()])
    return true
  }
}
