import { type AppEvent, isMoneyResult } from '../../core/services/AppEvent'
import { Store } from '../../core/services/Store'
import { type Notice, noticeOf } from './noticeOf'

/** Between two notices the eye needs a moment. */
const pause = 200
/** What is pressed so soon after a notice came was meant for something else: nobody has read it yet. */
const readingTime = 1000
/** A connection that is back sooner was never missed. */
const patience = 5000

const noConnection: Notice = { messageId: "global.You Don't Have a Network Connection", isBlocking: true }

/** Turns events into one notice at a time. */
export class NoticeStore extends Store<Notice | null> {
  #waiting: Notice[] = []
  #isPausing = false
  #isLocked = false
  #shownAt = 0
  #connectionTimer: ReturnType<typeof setTimeout> | undefined
  /** Tells a notice from the one before it, which may have said the same. */
  count = 0

  constructor() {
    super(null)
  }

  handle = (event: AppEvent) => {
    switch (event.name) {
      case 'socket.disconnected':
        clearTimeout(this.#connectionTimer)
        this.#connectionTimer = setTimeout(this.#showNoConnection, patience)
        return
      case 'socket.connected':
        clearTimeout(this.#connectionTimer)
        if (this.get() === noConnection) this.#close()
        return
      case 'user.sign-out.request':
        clearTimeout(this.#connectionTimer)
        this.#isLocked = false
        this.#clear()
        return
      case 'user.pin.lock.activate':
        this.#isLocked = true
        if (this.get() === noConnection) this.#waiting = []
        else this.#clear()
        return
      case 'user.auth.lock.pass':
        this.#isLocked = false
        return
    }
    if (isMoneyResult(event) || event.name.startsWith('user.transaction-retry')) this.endRetry()
    const notice = noticeOf(event)
    // Amounts are nobody's business while the client is locked.
    if (!notice || (notice.money && this.#isLocked)) return
    const current = this.get()
    const isBusy = this.#isPausing || current?.isBlocking
    // News of money can wait; what answers one's own press can't.
    if (notice.money) {
      if (isBusy || current?.duration) this.#waiting.push(notice)
      else this.#show(notice)
    } else if (current?.money) {
      this.#waiting.unshift(current)
      this.#show(notice)
    } else if (isBusy) {
      const news = this.#waiting.findIndex(({ money }) => money)
      this.#waiting.splice(news < 0 ? this.#waiting.length : news, 0, notice)
    } else this.#show(notice)
  }

  /** What the user or the clock closes. Only a new connection ends the notice of a lost one. */
  dismiss = () => {
    if (this.get() && this.get() !== noConnection) this.#close()
  }

  /** For what ends a notice without its button: the clock, or a press elsewhere on the page. */
  pass = () => {
    if (Date.now() - this.#shownAt >= readingTime) this.dismiss()
  }

  /** What the user has yet to answer comes back with the connection. */
  #showNoConnection = () => {
    const current = this.get()
    if (current?.isBlocking) this.#waiting.unshift(current)
    this.#show(noConnection)
  }

  #close() {
    this.#show(null)
    this.#isPausing = true
    setTimeout(() => {
      this.#isPausing = false
      const next = this.get() ? undefined : this.#waiting.shift()
      if (next) this.#show(next)
    }, pause)
  }

  /** Once the money was sent by another press, or its page was left, a second time would be once too often. */
  endRetry = () => {
    this.#waiting = this.#waiting.filter(({ isRetry }) => !isRetry)
    if (this.get()?.isRetry) this.#close()
  }

  /** Nothing of one user reaches the next. */
  #clear() {
    this.#waiting = []
    this.#show(null)
  }

  #show(notice: Notice | null) {
    this.count += 1
    this.#shownAt = Date.now()
    this.set(notice)
  }
}
