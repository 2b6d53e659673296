import type { ValidationErrors } from './validationErrors'

export interface FormState<Values> {
  readonly values: Values
  readonly validationErrors: ValidationErrors
}

/** What a form knows. Readers see each change at once, so a submit right after typing sends what was typed. */
export class FormStore<Values> {
  readonly #listeners = new Set<() => void>()
  #state: FormState<Values>
  /** The last request that got no answer. Sent again unchanged, it is the same call. */
  unanswered: { readonly request: string; readonly requestID: string } | null = null

  constructor(values: Values) {
    this.#state = { values, validationErrors: [] }
  }

  get = () => this.#state

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  setValues = (values: Partial<Values>) =>
    this.#set({ ...this.#state, values: { ...this.#state.values, ...values } })

  setErrors = (validationErrors: ValidationErrors) => this.#set({ ...this.#state, validationErrors })

  #set(state: FormState<Values>) {
    this.#state = state
    for (const listener of this.#listeners) listener()
  }
}
