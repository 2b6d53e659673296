import { refuse } from '../transport/Refusal.ts'

export const mostPerHour = 10

/**
 * Limits how many messages a user can have sent, because the receiver may be a stranger. Counts by the user who asks.
 * If nobody is signed in, it counts by the receiver's address or number, so that visitors can't use up a user's limit.
 */
export class HourlyLimit {
  readonly #moments = new Map<number | string, readonly number[]>()

  /** Counts one more message. Returns false if there were too many in the last hour. */
  allows(owner: number | string) {
    const recent = (this.#moments.get(owner) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= mostPerHour) return false
    this.#moments.set(owner, [...recent, Date.now()])
    return true
  }

  /** The same, but refuses the call if there were too many. */
  count(owner: number | string) {
    if (!this.allows(owner)) refuse('rateLimitExceeded')
  }
}
