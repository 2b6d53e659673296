import { refuse } from '../transport/Refusal.ts'

export const mostPerHour = 10

/**
 * Keeps people from having too many messages sent to somebody who may be a stranger. Counts for the user who asks, or, while
 * nobody is signed in, for the address or number that gets them: no visitor can use up what a user may send.
 */
export class HourlyLimit {
  readonly #moments = new Map<number | string, readonly number[]>()

  /** Counts one more, unless there were too many. */
  allows(owner: number | string) {
    const recent = (this.#moments.get(owner) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= mostPerHour) return false
    this.#moments.set(owner, [...recent, Date.now()])
    return true
  }

  /** The same for a call that ends there. */
  count(owner: number | string) {
    if (!this.allows(owner)) refuse('rateLimitExceeded')
  }
}
