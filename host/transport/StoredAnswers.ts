import { createHash } from 'node:crypto'

/** An answer as plain data. It can be stored, so that a repeated call gets it again, including cookie and token. */
export interface Answer {
  readonly status: number
  readonly headers: readonly (readonly [name: string, value: string])[]
  readonly body: string | Uint8Array<ArrayBuffer>
  /** Only final answers are stored for repeated calls. */
  readonly isFinal: boolean
}

export const jsonAnswer = (body: unknown, status = 200): Answer => ({
  status,
  headers: [['content-type', 'application/json; charset=utf-8']],
  body: JSON.stringify(body),
  isFinal: status !== 500,
})

export const pdfAnswer = (body: Uint8Array<ArrayBuffer>): Answer => ({
  status: 200,
  headers: [['content-type', 'application/pdf']],
  body,
  isFinal: true,
})

/** Acts only once for each call. A call that is repeated too early waits for the first answer. */
export class StoredAnswers {
  readonly #answers = new Map<string, Promise<Answer>>()

  /**
   * `call` identifies the call. `act` gets a function that deletes the stored answer, to be called when the session
   * ends.
   */
  async once(call: readonly string[], act: (forget: () => void) => Promise<Answer>) {
    // Hashed, because a call may contain a password.
    const key = createHash('sha256').update(JSON.stringify(call)).digest('base64')
    const earlier = this.#answers.get(key)
    if (earlier) return earlier
    const forget = () => void this.#answers.delete(key)
    const answer = act(forget)
    this.#answers.set(key, answer)
    const isFinal = await answer.then(
      (given) => given.isFinal,
      () => false,
    )
    if (!isFinal) forget()
    return answer
  }
}
