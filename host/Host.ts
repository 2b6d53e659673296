import type { HttpBindings } from '@hono/node-server'
import type { Context, Hono } from 'hono'
import type { Edition } from '../editions/editions.ts'
import type { Trouble } from './control/Trouble.ts'
import type { Outbox } from './outbox/Outbox.ts'
import type { Records } from './records/Records.ts'
import type { LiveEvents } from './transport/LiveEvents.ts'
import type { Session, Sessions } from './transport/Sessions.ts'
import type { StoredAnswers } from './transport/StoredAnswers.ts'

export type HostApp = Hono<{ Bindings: HttpBindings }>
export type HostContext = Context<{ Bindings: HttpBindings }>

/**
 * The parts of the host that every call can use. A reset replaces `records`, so never keep them longer than one call.
 */
export interface Host {
  records: Records
  readonly sessions: Sessions
  readonly live: LiveEvents
  readonly outbox: Outbox
  readonly answers: StoredAnswers
  readonly trouble: Trouble
}

/** Where a call comes from. A sign-in or sign-out replaces the session. */
export interface Caller {
  readonly host: Host
  readonly edition: Edition
  /** The edition's own address, such as "http://localhost:4100". */
  readonly url: string
  session: Session
  /**
   * Whether the call comes from our own client. Pages of other sites can send queries too, but don't have a CSRF token.
   */
  readonly hasToken?: boolean
  /** The error key, if /control has ordered that this call is refused. */
  readonly orderedRefusal?: string | undefined
}
