import { callsInFlight } from '../../app/services/callsInFlight'
import type { CaptureError } from '../../app/services/captureError'

const maximalTime = 30_000

/** Whether a form's request is under way. One for the whole client: while it is set, nothing else can be sent. */
export class SubmittingFlag {
  readonly #captureError: CaptureError
  readonly #listeners = new Set<() => void>()
  #isSet = false
  #watchdog: ReturnType<typeof setTimeout> | undefined

  constructor(captureError: CaptureError) {
    this.#captureError = captureError
  }

  get = () => this.#isSet

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  mark = (isSubmitting: boolean) => {
    if (isSubmitting === this.#isSet) return
    this.#isSet = isSubmitting
    clearTimeout(this.#watchdog)
    if (isSubmitting) this.#watchdog = setTimeout(this.#release, maximalTime)
    for (const listener of this.#listeners) listener()
  }

  /** Frees the client when a screen forgot to, but never while money may still move. */
  #release = () => {
    if (callsInFlight.count > 0) {
      this.#watchdog = setTimeout(this.#release, 1000)
      return
    }
    this.mark(false)
    this.#captureError(
      new Error(`Saw submitting of true for over max time ${maximalTime}ms.\nResetting submitting to false!`),
    )
  }
}
