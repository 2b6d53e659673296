import { EventEmitter, on } from 'node:events'
import type { Session } from '../sessions/Sessions.ts'

/** Carries what changed for a user to the user's open sockets. */
export class LiveEvents {
  readonly #emitter = new EventEmitter().setMaxListeners(0)

  /** The session that made the change knows it from its own answer, so it is left out. */
  push(userID: number, name: string, payload: unknown, madeBy?: Session) {
    this.#emitter.emit(`${userID}:${name}`, payload, madeBy)
  }

  hasListener(userID: number) {
    return this.#emitter.eventNames().some((name) => String(name).startsWith(`${userID}:`))
  }

  /** The events of one subscription, each under the subscription's own name. */
  listen(session: Session, name: string): AsyncIterableIterator<Record<string, unknown>> {
    const events = on(this.#emitter, `${session.userID}:${name}`)
    const iterator: AsyncIterableIterator<Record<string, unknown>> = {
      [Symbol.asyncIterator]: () => iterator,
      next: async () => {
        while (true) {
          const { done, value } = await events.next()
          if (done) return { done: true, value: undefined }
          const [payload, madeBy] = value
          if (madeBy !== session) return { done: false, value: { [name]: payload } }
        }
      },
      return: async () => {
        await events.return?.()
        return { done: true, value: undefined }
      },
    }
    return iterator
  }
}
