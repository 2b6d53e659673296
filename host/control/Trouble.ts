/**
 * What /control has ordered for the next calls. "refuse:KEY" refuses the call with that error key, "fail" answers with
 * status 500, "csrf" refuses the CSRF token, "drop" does the call and loses the answer, "wait:MS" does the call later,
 * and "hold" waits until `clear`.
 */
type Effect = 'fail' | 'csrf' | 'drop' | 'hold' | `refuse:${string}` | `wait:${number}`

export const isEffect = (text: string): text is Effect =>
  /^(fail|csrf|drop|hold|refuse:.+|wait:\d+)$/.test(text)

/** Means every call. */
const anyCall = '*'

export class Trouble {
  readonly #orders: { call: string; effect: Effect; isAlways: boolean }[] = []
  readonly #held: { call: string; release: () => void }[] = []
  minimumVersion = '0.0.0'
  refusesSockets = false
  /** The error key with which the card processor refuses, if it fails. */
  cardProcessorError = ''
  /** The error key with which partners refuse to pay out cash at their counters, if they fail. */
  cashPartnerError = ''
  /** The error key with which companies refuse payments of their bills, if they fail. */
  billerError = ''

  order(call: string, effect: Effect, isAlways: boolean) {
    this.#orders.push({ call, effect, isAlways })
  }

  /**
   * Returns the effect for one attempt of a call. The call has a name such as "POST /server/..." or that of its GraphQL
   * operation.
   */
  take(call: string): Effect | undefined {
    const index = this.#orders.findIndex((order) => order.call === call || order.call === anyCall)
    const order = this.#orders[index]
    if (order && !order.isAlways) this.#orders.splice(index, 1)
    return order?.effect
  }

  /** The calls that wait for `clear`, oldest first. */
  get heldCalls() {
    return this.#held.map(({ call }) => call)
  }

  hold(call: string) {
    return new Promise<void>((release) => this.#held.push({ call, release }))
  }

  clear() {
    for (const { release } of this.#held.splice(0)) release()
    this.#orders.length = 0
    this.refusesSockets = false
    this.cardProcessorError = ''
    this.cashPartnerError = ''
    this.billerError = ''
    this.minimumVersion = '0.0.0'
  }
}
