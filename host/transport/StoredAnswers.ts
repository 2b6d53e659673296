import { createHash } from 'node:crypto'

/** A finished answer, kept as plain data so that a repeat gets it again, cookie and token included. */
export interface Answer {
  readonly status: number
  readonly headers: readonly (readonly [name: string, value: string])[]
  readonly body: string | Uint8Array<ArrayBuffer>
  /** Only a final answer is kept for repeats. */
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

/** Acts once for each call; a repeat that comes too early waits for the first answer. */
export class StoredAnswers {
  readonly #answers = new Map<string, Promise<Answer>>()

  /** `call` tells calls apart. `act` gets what forgets the answer, to be called when its session ends. */
  async once(call: readonly string[], act: (forget: () => void) => Promise<Answer>) {
    // Hashed, because a call may hold a password.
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
