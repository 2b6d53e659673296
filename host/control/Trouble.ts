/**
 * What /control ordered for the answers to come. "refuse:KEY" answers with that refusal, "fail" with status 500,
 * "csrf" refuses the CSRF token, "drop" acts and loses the answer, "wait:MS" answers late, "hold" waits until all is cleared.
 */
type Effect = 'fail' | 'csrf' | 'drop' | 'hold' | `refuse:${string}` | `wait:${number}`

export const isEffect = (text: string): text is Effect =>
  /^(fail|csrf|drop|hold|refuse:.+|wait:\d+)$/.test(text)

/** Stands for every call. */
const anyCall = '*'

export class Trouble {
  readonly #orders: { call: string; effect: Effect; isAlways: boolean }[] = []
  readonly #held: { call: string; release: () => void }[] = []
  minimumVersion = '0.0.0'
  refusesSockets = false
  /** The error key with which whoever processes the cards fails. */
  cardProcessorError = ''
  /** The error key with which the partners fail whose counters pay out cash. */
  cashPartnerError = ''
  /** The error key with which the companies fail whose bills are paid. */
  billerError = ''

  order(call: string, effect: Effect, isAlways: boolean) {
    this.#orders.push({ call, effect, isAlways })
  }

  /** The effect for one attempt of a call, named "POST /server/..." or by its GraphQL operation. */
  take(call: string): Effect | undefined {
    const index = this.#orders.findIndex((order) => order.call === call || order.call === anyCall)
    const order = this.#orders[index]
    if (order && !order.isAlways) this.#orders.splice(index, 1)
    return order?.effect
  }

  /** The calls that wait for `clear`, the first one first. */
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
