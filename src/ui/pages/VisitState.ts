import { callsInFlight } from '../../core/services/callsInFlight'
import type { CaptureError } from '../../core/services/captureError'
import { Store } from '../../core/services/Store'

const maximalTime = 30_000

/** The visits whose request goes on when its user leaves, who would think that it was stopped. */
const held = new Set<VisitState>()

/** For what leads back without belonging to a screen, such as the phone's own button. */
export const canLeaveScreen = () => held.size === 0

/** For the browser's own Back, which can't be closed. */
export const screenGoesOnIfLeft = () => [...held].some((visit) => visit.goesOnIfLeft())

/** One stay on a screen: its value tells whether a request is under way; while it is, nothing else is sent. */
export class VisitState extends Store<boolean> {
  readonly #captureError: CaptureError
  #watchdog: ReturnType<typeof setTimeout> | undefined
  #isLeft = false
  #isBinding = false
  #isUnpaidIfLeft = false

  constructor(captureError: CaptureError) {
    super(false)
    this.#captureError = captureError
  }

  /** A request is under way. */
  get isSubmitting() {
    return this.get()
  }

  /** The user has gone on: what still comes for this screen must neither show nor change anything. */
  get isLeft() {
    return this.#isLeft
  }

  /** Gives the function that ends the visit. */
  begin = () => {
    this.#isLeft = false
    return () => {
      this.#isLeft = true
      this.mark(false)
    }
  }

  /** Whether leaving stops whatever is under way. */
  canCancel = () => !this.#isBinding

  /** Also true of what goes on without its user, once that has taken long: a dead connection may hold it for minutes. */
  canLeave = () => !held.has(this)

  /** Whether its user may be told that it goes on without them. */
  goesOnIfLeft = () => this.#isBinding && !this.#isUnpaidIfLeft

  /** `canCancel` says that whoever leaves meanwhile does stop it, or that it changes nothing. */
  mark = (isSubmitting: boolean, canCancel = true, isUnpaidIfLeft = false) => {
    if (isSubmitting === this.get()) return
    clearTimeout(this.#watchdog)
    if (isSubmitting) this.#watchdog = setTimeout(this.#release, maximalTime)
    this.#isBinding = isSubmitting && !canCancel
    this.#isUnpaidIfLeft = isUnpaidIfLeft
    if (this.#isBinding) held.add(this)
    else held.delete(this)
    this.set(isSubmitting)
  }

  /** Frees the client when a screen forgot to, but never while money may still move. */
  #release = () => {
    if (callsInFlight.count > 0) {
      if (held.delete(this)) this.set(true)
      this.#watchdog = setTimeout(this.#release, 1000)
      return
    }
    this.mark(false)
    this.#captureError(
      new Error(`Saw submitting of true for over max time ${maximalTime}ms.\nResetting submitting to false!`),
    )
  }
}
