import { randomInt } from 'node:crypto'

const lifetime = 10 * 60_000
const wrongTriesPerHour = 5

interface SentCode {
  readonly code: string
  readonly until: number
}

/** Why a code is not accepted, as the client knows it. */
export type CodeProblem = 'rateLimitExceeded' | 'tokenExpired' | 'tokenInvalid'

/**
 * Short codes that people get by text message or e-mail. `purpose` tells them apart and names who may use one, as in
 * "reset-password:1042".
 */
export class SentCodes {
  readonly #codes = new Map<string, SentCode>()
  /** Moments of wrong tries. They outlive the code, so that asking for a new one gives no new tries. */
  readonly #wrongTries = new Map<string, readonly number[]>()

  /** A new code takes the place of the last one. */
  create(purpose: string) {
    const code = String(randomInt(1_000_000)).padStart(6, '0')
    this.#codes.set(purpose, { code, until: Date.now() + lifetime })
    return code
  }

  /** Spends the right code and gives null, else tells what is wrong. */
  use(purpose: string, code: string): CodeProblem | null {
    const sent = this.#codes.get(purpose)
    const recent = (this.#wrongTries.get(purpose) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= wrongTriesPerHour) return 'rateLimitExceeded'
    if (sent?.code !== code.trim()) {
      this.#wrongTries.set(purpose, [...recent, Date.now()])
      return 'tokenInvalid'
    }
    if (sent.until < Date.now()) return 'tokenExpired'
    this.#codes.delete(purpose)
    this.#wrongTries.delete(purpose)
    return null
  }
}
