import { randomBytes } from 'node:crypto'

const lifetime = 24 * 3_600_000
const wrongTriesAllowed = 5

/** The e-mail address and phone number that a user has entered in a sign-up. */
export interface Claim {
  readonly appID: number
  readonly email: string
  /** Calling code and number, digits only. */
  readonly phone: string
}

/** Which handles of a claim are verified. */
export type Proved = Readonly<Record<'email' | 'phone', boolean>>

/** A link that was mailed to verify an e-mail address. */
interface Link {
  readonly claim: Claim
  readonly until: number
  /** Whether the sign-up has been completed. */
  readonly hasAccount: boolean
}

interface Proof {
  /** The code or token that verified the handle. The last step of the sign-up must send it again. */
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

  /** Returns the token for a link that verifies the e-mail address. */
  issueToken(claim: Claim) {
    const token = randomBytes(24).toString('base64url')
    this.#links.set(token, { claim, until: Date.now() + lifetime, hasAccount: false })
    return token
  }

  /** A link can be opened more than once, because some mail programs open it before the user does. */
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

  /** Which of the claimed handles were verified with this secret. */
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

  /** Called when the sign-up has been completed. */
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
