/** A value that screens read with `useStore`. Subclasses have the methods that change it. */
export class Store<State> {
  readonly #listeners = new Set<() => void>()
  #state: State

  constructor(state: State) {
    this.#state = state
  }

  get = () => this.#state

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  protected set(state: State) {
    this.#state = state
    for (const listener of this.#listeners) listener()
  }
}
