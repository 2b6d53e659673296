import { Store } from '../../app/services/Store'
import type { ValidationErrors } from './validationErrors'

interface FormState<Values> {
  readonly values: Values
  readonly validationErrors: ValidationErrors
}

/** What a form knows. Readers see each change at once, so a submit right after typing sends what was typed. */
export class FormStore<Values> extends Store<FormState<Values>> {
  /** The last request that got no answer. Sent again unchanged, it is the same call. */
  unanswered: { readonly request: string; readonly requestID: string } | null = null

  constructor(values: Values) {
    super({ values, validationErrors: [] })
  }

  setValues = (values: Partial<Values>) => {
    const state = this.get()
    this.set({ ...state, values: { ...state.values, ...values } })
  }

  setErrors = (validationErrors: ValidationErrors) => {
    const state = this.get()
    const isSame = validationErrors.length === 0 && state.validationErrors.length === 0
    if (!isSame) this.set({ ...state, validationErrors })
  }
}
