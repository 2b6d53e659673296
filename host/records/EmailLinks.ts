import { randomBytes } from 'node:crypto'

const lifetime = 24 * 3_600_000
const mailsPerHour = 10

interface EmailLink {
  readonly userID: number
  readonly email: string
  readonly until: number
}

/** Links that were mailed to prove the e-mail address of an account. */
export class EmailLinks {
  readonly #links = new Map<string, EmailLink>()
  /** Moments of a user's mails to addresses that may be somebody else's. */
  readonly #mails = new Map<number, readonly number[]>()

  /** Counts one more mail, unless there were too many. */
  mayMail(userID: number) {
    const recent = (this.#mails.get(userID) ?? []).filter((at) => at > Date.now() - 3_600_000)
    if (recent.length >= mailsPerHour) return false
    this.#mails.set(userID, [...recent, Date.now()])
    return true
  }

  issueToken(userID: number, email: string) {
    const token = randomBytes(24).toString('base64url')
    this.#links.set(token, { userID, email, until: Date.now() + lifetime })
    return token
  }

  read(token: string) {
    return this.#links.get(token)
  }

  /** A used link stays known, to tell whoever opens it again that all is well. */
  endAllOf(userID: number) {
    for (const [token, link] of this.#links) if (link.userID === userID) this.#links.delete(token)
  }

  letRunOut(userID: number) {
    for (const [token, link] of this.#links) {
      if (link.userID === userID) this.#links.set(token, { ...link, until: Date.now() - 1 })
    }
  }
}
