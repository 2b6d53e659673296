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

/** Which handles of a claim somebody has proved to hold. */
export type Proved = Readonly<Record<'email' | 'phone', boolean>>

/** What was mailed to prove an e-mail address. */
interface Link {
  readonly claim: Claim
  readonly until: number
  /** The sign-up that it belongs to is over. */
  readonly hasAccount: boolean
}

interface Proof {
  /** The code or token that proved the handle. Whoever signs up shows it again. */
  readonly secret: string
  readonly until: number
  wrongTries: number
}

const handleKey = (appID: number, handle: string) => `${appID} ${handle}`
const claimKey = ({ appID, email, phone }: Claim) => `${appID} ${email} ${phone}`

/**
 * The sign-ups that have begun: which e-mail address and phone number belong together, and which of them are verified.
 */
export class SignUpClaims {
  readonly #claimed = new Set<string>()
  readonly #links = new Map<string, Link>()
  readonly #proofs = new Map<string, Proof>()

  claim(claim: Claim) {
    this.#claimed.add(claimKey(claim))
  }

  /** The token of a link that proves the e-mail address. */
  issueToken(claim: Claim) {
    const token = randomBytes(24).toString('base64url')
    this.#links.set(token, { claim, until: Date.now() + lifetime, hasAccount: false })
    return token
  }

  /** A link may be opened again: mail programs look at it first. */
  proveByToken(appID: number, email: string, token: string) {
    const link = this.#links.get(token)
    if (link?.claim.appID !== appID || link.claim.email !== email) return null
    if (!link.hasAccount && link.until > Date.now()) this.prove(appID, email, token)
    return link
  }

  prove(appID: number, handle: string, secret: string) {
    const proof = { secret, until: Date.now() + lifetime, wrongTries: 0 }
    this.#proofs.set(handleKey(appID, handle), proof)
  }

  /** Which of the claimed handles this secret has proved. */
  provedBy(claim: Claim, secret: string): Proved {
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

  /** The claim has become an account. */
  end(claim: Claim, proved: Proved) {
    const key = claimKey(claim)
    this.#claimed.delete(key)
    if (proved.email) this.#proofs.delete(handleKey(claim.appID, claim.email))
    if (proved.phone) this.#proofs.delete(handleKey(claim.appID, claim.phone))
    for (const [token, link] of this.#links) {
      if (claimKey(link.claim) === key) this.#links.set(token, { ...link, hasAccount: true })
    }
  }
}
