import { providedContext } from '../../../core/contexts/providedContext'
import type { Path } from '../../../ui/pages/Path'

/** What a money flow knows from its opening until the user leaves it. */
export class MoneyFlowVisit {
  /** A code was verified: no further one is asked for. */
  isCodeVerified = false

  /** Each transaction that was created here and that nobody has confirmed, with the way to call it off. */
  readonly unconfirmed = new Map<number, () => void>()

  /** The path of a confirmation that was sent and has no answer yet. Nothing can take it back, so it stays on the screen. */
  sentConfirmation: Path | null = null

  /** Calls off whatever waits for its confirmation on another page than this one. */
  callOffAllBut = (path: string) => {
    const kept = this.sentConfirmation ?? path
    for (const [transID, callOff] of this.unconfirmed) {
      if (kept.includes(`/id/${transID}/`)) continue
      this.unconfirmed.delete(transID)
      callOff()
    }
  }
}

/** Filled by `MoneyFlow`. */
export const MoneyFlowContext = providedContext<MoneyFlowVisit>()
