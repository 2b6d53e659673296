import { randomBytes } from 'node:crypto'

const lifetime = 24 * 3_600_000
const wrongTriesAllowed = 5

/** Whom a sign-up says it belongs to. */
export interface Claim {
  readonly appID: number
  readonly email: string
  /** Calling code and number, digits only. */
  readonly phone: string
}

interface Proof {
  /** The code or token that proved the handle. Whoever signs up shows it again. */
  readonly secret: string
  readonly until: number
  wrongTries: number
}

const handleKey = (appID: number, handle: string) => `${appID} ${handle}`
const claimKey = ({ appID, email, phone }: Claim) => `${appID} ${email} ${phone}`

/** Sign-ups under way: which e-mail address and phone belong together, and which of them someone has proved to hold. */
export class SignUpClaims {
  readonly #claimed = new Set<string>()
  readonly #tokens = new Map<string, { readonly handle: string; readonly until: number }>()
  readonly #proofs = new Map<string, Proof>()

  claim(claim: Claim) {
    this.#claimed.add(claimKey(claim))
  }

  /** The token of a link that proves the e-mail address. */
  issueToken({ appID, email }: Claim) {
    const token = randomBytes(24).toString('base64url')
    this.#tokens.set(token, { handle: handleKey(appID, email), until: Date.now() + lifetime })
    return token
  }

  /** A link may be opened again: mail programs look at it first. Gives the moment until which the token is good. */
  proveByToken(appID: number, email: string, token: string) {
    const known = this.#tokens.get(token)
    if (known?.handle !== handleKey(appID, email)) return null
    if (known.until > Date.now()) this.prove(appID, email, token)
    return known.until
  }

  prove(appID: number, handle: string, secret: string) {
    const proof = { secret, until: Date.now() + lifetime, wrongTries: 0 }
    this.#proofs.set(handleKey(appID, handle), proof)
  }

  /** Which of the claimed handles this secret has proved. */
  provedBy(claim: Claim, secret: string) {
    const isProved = (handle: string) => {
      const key = handleKey(claim.appID, handle)
      const proof = this.#proofs.get(key)
      if (!proof || proof.until < Date.now()) return false
      if (proof.secret === secret) return true
      proof.wrongTries += 1
      if (proof.wrongTries >= wrongTriesAllowed) this.#proofs.delete(key)
      return false
    }
    const isClaimed = this.#claimed.has(claimKey(claim))
    return { email: isClaimed && isProved(claim.email), phone: isClaimed && isProved(claim.phone) }
  }

  end(claim: Claim) {
    this.#claimed.delete(claimKey(claim))
    for (const handle of [claim.email, claim.phone]) {
      const key = handleKey(claim.appID, handle)
      this.#proofs.delete(key)
      for (const [token, known] of this.#tokens) if (known.handle === key) this.#tokens.delete(token)
    }
  }
}
