import { EventEmitter, on } from 'node:events'
import type { Subscription } from '../../contract/generated/schema.ts'
import type { Session } from './Sessions.ts'

export type LiveEvent = Exclude<keyof Subscription, '__typename'>

/** Sends changes to all open sockets of the users concerned. */
export class LiveEvents {
  readonly #emitter = new EventEmitter().setMaxListeners(0)

  /** The user who made the change gets the event too, because the browser's other windows have not seen the answer. */
  push(userID: number, name: LiveEvent, payload: unknown) {
    this.#emitter.emit(`${userID}:${name}`, payload)
  }

  hasListener(userID: number) {
    return this.#emitter.eventNames().some((name) => String(name).startsWith(`${userID}:`))
  }

  /** The events of one subscription. Each is an object whose only field has the subscription's name. */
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
