import type { ValidatedError } from '../../../contract/ValidatedError'
import type { CaptureError } from '../../core/services/captureError'
import { isFileGone, offerReload } from '../../core/services/deletedFiles'
import type { Outcome } from '../../core/services/outcomeOf'
import type { VisitState } from '../pages/VisitState'
import type { FormStore } from './FormStore'
import type { Checked } from './schemaValidator'
import { outdated } from './validationErrors'

/** How a submit ended, or undefined if the screen has handled it. */
export type FormOutcome = Outcome<unknown> | undefined

interface Submit<Values, Request> {
  readonly store: FormStore<Values>
  readonly visit: VisitState
  readonly validate?: (values: Values) => Checked<Request> | Promise<Checked<Request>>
  readonly submit: (request: Request, requestID: string) => Promise<FormOutcome>
  readonly handleValidationError: (error: ValidatedError | null) => void
  readonly offerRetry: () => void
  readonly canBeLeft?: boolean
  readonly isUnpaidIfLeft?: boolean
  readonly unansweredError?: ValidatedError
  readonly captureError: CaptureError
}

/**
 * Handles one press: checks the values, sends the request and shows how it ended. Does nothing while another submit is
 * running. If the user has left, the result isn't shown.
 */
export const submitForm = async <Values, Request>(form: Submit<Values, Request>) => {
  const { handleValidationError, offerRetry, store, visit } = form
  if (visit.isSubmitting || visit.isLeft) return
  visit.mark(true, form.canBeLeft ?? false, form.isUnpaidIfLeft)
  try {
    const { values } = store.get()
    const checked = form.validate ? await form.validate(values) : { error: null, value: values as never }
    if (visit.isLeft) return
    if (checked.error) {
      handleValidationError(checked.error)
      return
    }
    store.setErrors([])
    const request = JSON.stringify(checked.value)
    const requestID = store.unanswered?.request === request ? store.unanswered.requestID : crypto.randomUUID()
    const call = { request, requestID }
    store.unanswered = call
    const outcome = await form.submit(checked.value, requestID)
    // Also if the user has left: when they come back and send the same values again, this is a new request.
    if (outcome?.kind !== 'unanswered' && store.unanswered === call) store.unanswered = null
    if (visit.isLeft) return
    if (outcome?.kind === 'unanswered') {
      if (form.unansweredError) handleValidationError(form.unansweredError)
      else offerRetry()
      return
    }
    if (outcome?.kind === 'refused') handleValidationError(outcome.error)
  } catch (error) {
    form.captureError(error)
    if (visit.isLeft) return
    // A part of the client's code could not be loaded.
    if (error instanceof DOMException && error.name === 'NetworkError') offerRetry()
    else if (isFileGone(error)) {
      offerReload()
      handleValidationError(outdated)
    } else handleValidationError(null)
  } finally {
    visit.mark(false)
  }
}
