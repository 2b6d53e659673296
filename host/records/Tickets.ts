import { randomBytes } from 'node:crypto'
import { refuse } from '../transport/Refusal.ts'

const lifetime = 3_600_000

/** `reset` is for a password reset. The others say how far the user is in the onboarding. */
type TicketKind = 'reset' | 'found' | 'signedIn' | 'verified'

interface Ticket {
  readonly userID: number
  readonly kind: TicketKind
  readonly until: number
}

/** Tokens with which a user who is not signed in gets to the next step of a password reset or an onboarding. */
export class Tickets {
  readonly #tickets = new Map<string, Ticket>()

  issue(userID: number, kind: TicketKind) {
    const token = randomBytes(24).toString('base64url')
    this.#tickets.set(token, { userID, kind, until: Date.now() + lifetime })
    return token
  }

  /** The ticket stays valid until it is exchanged or the password is set. */
  read(token: string, ...kinds: readonly TicketKind[]): Ticket {
    const ticket = this.#tickets.get(token)
    if (!ticket || !kinds.includes(ticket.kind)) return refuse('invalidToken')
    return ticket.until < Date.now() ? refuse('tokenExpired') : ticket
  }

  exchange(token: string, kind: TicketKind) {
    const { userID } = this.read(token, 'reset', 'found', 'signedIn', 'verified')
    this.#tickets.delete(token)
    return this.issue(userID, kind)
  }

  endAllOf(userID: number) {
    for (const [token, ticket] of this.#tickets) if (ticket.userID === userID) this.#tickets.delete(token)
  }
}
