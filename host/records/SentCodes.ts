import { randomInt } from 'node:crypto'

const lifetime = 10 * 60_000
const wrongTriesPerHour = 5

interface SentCode {
  readonly code: string
  readonly until: number
}

/** Why a code is not accepted, as an error key that the client knows. */
type CodeProblem = 'rateLimitExceeded' | 'tokenExpired' | 'tokenInvalid'

/** A user's id. In a sign-up, the edition and the phone number. */
type Owner = number | string

const keyOf = (purpose: string, owner: Owner) => `${purpose} ${owner}`

/** Short codes that users get by text message or e-mail. Each is valid for one purpose and one owner. */
export class SentCodes {
  readonly #codes = new Map<string, SentCode>()
  /**
   * The times of wrong attempts. Neither a new code nor a correct one resets them: an attacker could get a code for a
   * number of their own, between guesses at the code for somebody else's number.
   */
  readonly #wrongTries = new Map<string, readonly number[]>()

  /** Replaces the last code. */
  create(purpose: string, owner: Owner) {
    const code = String(randomInt(1_000_000)).padStart(6, '0')
    this.#codes.set(keyOf(purpose, owner), { code, until: Date.now() + lifetime })
    return code
  }

  /** Returns null if the code is correct, and the problem if not. A correct code can't be used again. */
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

  /** Makes all codes of this owner expire. */
  expireAllOf(owner: Owner) {
    for (const [key, { code }] of this.#codes) {
      if (key.endsWith(` ${owner}`)) this.#codes.set(key, { code, until: 0 })
    }
  }

  endAllOf(owner: Owner) {
    for (const key of this.#codes.keys()) if (key.endsWith(` ${owner}`)) this.#codes.delete(key)
  }
}
