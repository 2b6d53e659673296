import { randomBytes } from 'node:crypto'

const lifetime = 24 * 3_600_000

interface EmailLink {
  readonly userID: number
  readonly email: string
  readonly until: number
}

/** The links that were mailed to verify the e-mail address of an account. */
export class EmailLinks {
  readonly #links = new Map<string, EmailLink>()

  issueToken(userID: number, email: string) {
    const token = randomBytes(24).toString('base64url')
    this.#links.set(token, { userID, email, until: Date.now() + lifetime })
    return token
  }

  read(token: string) {
    return this.#links.get(token)
  }

  /**
   * For a changed address. Links are not deleted when they are used: a user who opens one again learns that the address
   * is already verified.
   */
  endAllOf(userID: number) {
    for (const [token, link] of this.#links) if (link.userID === userID) this.#links.delete(token)
  }

  letRunOut(userID: number) {
    for (const [token, link] of this.#links) {
      if (link.userID === userID) this.#links.set(token, { ...link, until: Date.now() - 1 })
    }
  }
}
