import { callsInFlight } from '../../core/services/callsInFlight'
import type { CaptureError } from '../../core/services/captureError'
import { Store } from '../../core/services/Store'

const maximalTime = 30_000

/** Visits whose request goes on if the user leaves. The user would believe that leaving has stopped it. */
const held = new Set<VisitState>()

/** For ways back that don't belong to a screen, such as the phone's Back button. */
export const canLeaveScreen = () => held.size === 0

/** For the browser's Back button, which can't be disabled. */
export const screenGoesOnIfLeft = () => [...held].some((visit) => visit.goesOnIfLeft())

/** One visit to a screen. The value says whether a request is running. Until it ends, the screen sends no other one. */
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

  get isSubmitting() {
    return this.get()
  }

  /** The user has left the screen. Late answers must not show or change anything on it. */
  get isLeft() {
    return this.#isLeft
  }

  /** Returns the function that ends the visit. */
  begin = () => {
    this.#isLeft = false
    return () => {
      this.#isLeft = true
      this.mark(false)
    }
  }

  /** False while a request is running that leaving doesn't stop. */
  canCancel = () => !this.#isBinding

  /** The same, but true again once the request has taken long. On a dead connection it may wait for minutes. */
  canLeave = () => !held.has(this)

  /** Whether a user who leaves must be told that the request goes on. */
  goesOnIfLeft = () => this.#isBinding && !this.#isUnpaidIfLeft

  /** Pass `canCancel` as true if leaving stops the request, or if the request changes nothing. */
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

  /** Unlocks the screen if it has forgotten to do so itself, but never while money may still move. */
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
