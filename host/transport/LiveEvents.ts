import { EventEmitter, on } from 'node:events'
import type { Subscription } from '../../contract/generated/schema.ts'
import type { Session } from './Sessions.ts'

export type LiveEvent = Exclude<keyof Subscription, '__typename'>

/** Carries what changed for a user to the user's open sockets. */
export class LiveEvents {
  readonly #emitter = new EventEmitter().setMaxListeners(0)

  /** Also reaches whoever made the change: another window of the same browser has not seen the answer. */
  push(userID: number, name: LiveEvent, payload: unknown) {
    this.#emitter.emit(`${userID}:${name}`, payload)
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
        const { done, value } = await events.next()
        return done ? { done: true, value: undefined } : { done: false, value: { [name]: value[0] } }
      },
      return: async () => {
        await events.return?.()
        return { done: true, value: undefined }
      },
    }
    return iterator
  }
}
