/** A value that screens follow, read with `useStore`. What changes it are the methods of the class built on this one. */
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
