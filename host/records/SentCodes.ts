import { randomInt } from 'node:crypto'

const lifetime = 10 * 60_000
const wrongTriesPerHour = 5

interface SentCode {
  readonly code: string
  readonly until: number
}

/** Why a code is not accepted, as the client knows it. */
type CodeProblem = 'rateLimitExceeded' | 'tokenExpired' | 'tokenInvalid'

/** Whose code: a user's id, or whoever is not a user yet. */
type Owner = number | string

const keyOf = (purpose: string, owner: Owner) => `${purpose} ${owner}`

/** Short codes that users get by text message or e-mail. Each is valid for one purpose and one owner. */
export class SentCodes {
  readonly #codes = new Map<string, SentCode>()
  /**
   * Moments of wrong tries. No new code gives new tries, nor does a right one: it may have gone to the guesser's own
   * number, between guesses at another's.
   */
  readonly #wrongTries = new Map<string, readonly number[]>()

  /** A new code takes the place of the last one. */
  create(purpose: string, owner: Owner) {
    const code = String(randomInt(1_000_000)).padStart(6, '0')
    this.#codes.set(keyOf(purpose, owner), { code, until: Date.now() + lifetime })
    return code
  }

  /** Spends the right code and gives null, else tells what is wrong. */
  use(purpose: string, owner: Owner, code: string): CodeProblem | null {
    const key = keyOf(purpose, owner)
    const sent = this.#codes.get(key)
    const recent = (this.#wrongTries.get(key) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= wrongTriesPerHour) return 'rateLimitExceeded'
    if (sent?.code !== code.trim()) {
      this.#wrongTries.set(key, [...recent, Date.now()])
      return 'tokenInvalid'
    }
    if (sent.until < Date.now()) return 'tokenExpired'
    this.#codes.delete(key)
    return null
  }

  /** Lets the codes of this owner run out. */
  expireAllOf(owner: Owner) {
    for (const [key, { code }] of this.#codes) {
      if (key.endsWith(` ${owner}`)) this.#codes.set(key, { code, until: 0 })
    }
  }

  endAllOf(owner: Owner) {
    for (const key of this.#codes.keys()) if (key.endsWith(` ${owner}`)) this.#codes.delete(key)
  }
}
