import { providedContext } from '../../../core/contexts/providedContext'
import type { Path } from '../../../ui/pages/Path'

/** The state of a money flow, from its opening until the user leaves it. */
export class MoneyFlowVisit {
  /** The user has entered a correct code, and doesn't need another one in this flow. */
  isCodeVerified = false

  /** The transactions that were created here and are not confirmed yet, each with the function that cancels it. */
  readonly unconfirmed = new Map<number, () => void>()

  /**
   * The path of a confirmation that was sent and has no answer yet. Its page stays open, because nothing can stop the
   * payment.
   */
  sentConfirmation: Path | null = null

  /** Cancels all unconfirmed transactions, except the one whose page has this path. */
  callOffAllBut = (path: string) => {
    const kept = this.sentConfirmation ?? path
    for (const [transID, callOff] of this.unconfirmed) {
      if (kept.includes(`/id/${transID}/`)) continue
      this.unconfirmed.delete(transID)
      callOff()
    }
  }
}

/** `MoneyFlow` provides this. */
export const MoneyFlowContext = providedContext<MoneyFlowVisit>()
