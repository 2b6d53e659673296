import { type AppEvent, isMoneyResult } from '../services/AppEvent'
import { type Notice, noticeOf } from './noticeOf'

/** Between two notices the eye needs a moment. */
const pause = 200
/** A connection that is back sooner was never missed. */
const patience = 5000

const noConnection: Notice = { messageId: "global.You Don't Have a Network Connection", isBlocking: true }

/** Turns events into one notice at a time. */
export class NoticeStore {
  readonly #listeners = new Set<() => void>()
  #current: Notice | null = null
  #waiting: Notice[] = []
  #isPausing = false
  #isLocked = false
  #count = 0
  #connectionTimer: ReturnType<typeof setTimeout> | undefined

  get = () => this.#current

  /** Tells a notice from the one before it, which may have said the same. */
  get count() {
    return this.#count
  }

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  handle = (event: AppEvent) => {
    if (event.name === 'socket.disconnected') {
      clearTimeout(this.#connectionTimer)
      this.#connectionTimer = setTimeout(this.#showNoConnection, patience)
    } else if (event.name === 'socket.connected') {
      clearTimeout(this.#connectionTimer)
      if (this.#current === noConnection) this.#close()
    } else if (event.name === 'user.sign-out.request') {
      clearTimeout(this.#connectionTimer)
      this.#isLocked = false
      this.#clear()
    } else if (event.name === 'user.pin.lock.activate') {
      this.#isLocked = true
      if (this.#current === noConnection) this.#waiting = []
      else this.#clear()
    } else if (event.name === 'user.auth.lock.pass') this.#isLocked = false
    else {
      if (isMoneyResult(event) || event.name === 'user.transaction-retry') this.#endRetry()
      const notice = noticeOf(event)
      // Amounts are nobody's business while the client is locked.
      if (notice?.money && this.#isLocked) return
      if (notice && (this.#isPausing || this.#current?.isBlocking)) this.#waiting.push(notice)
      else if (notice) this.#show(notice)
    }
  }

  /** What the user or the clock closes. Only a new connection ends the notice of a lost one. */
  dismiss = () => {
    if (this.#current && this.#current !== noConnection) this.#close()
  }

  /** What the user has yet to answer comes back with the connection. */
  #showNoConnection = () => {
    if (this.#current?.isBlocking) this.#waiting.unshift(this.#current)
    this.#show(noConnection)
  }

  #close() {
    this.#show(null)
    this.#isPausing = true
    setTimeout(() => {
      this.#isPausing = false
      const next = this.#current ? undefined : this.#waiting.shift()
      if (next) this.#show(next)
    }, pause)
  }

  /** The money was sent by another press: a second time would be once too often. */
  #endRetry() {
    this.#waiting = this.#waiting.filter(({ isRetry }) => !isRetry)
    if (this.#current?.isRetry) this.#close()
  }

  /** Nothing of one user reaches the next. */
  #clear() {
    this.#waiting = []
    this.#show(null)
  }

  #show(notice: Notice | null) {
    this.#current = notice
    this.#count += 1
    for (const listener of this.#listeners) listener()
  }
}
