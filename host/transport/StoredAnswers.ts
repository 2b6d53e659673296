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

/** Acts once for each request id; a repeat that comes too early waits for the first answer. */
export class StoredAnswers {
  readonly #answers = new Map<string, Promise<Answer>>()

  async once(key: string, act: () => Promise<Answer>) {
    const earlier = this.#answers.get(key)
    if (earlier) return earlier
    const answer = act()
    this.#answers.set(key, answer)
    if (!(await answer).isFinal) this.#answers.delete(key)
    return answer
  }

  clear() {
    this.#answers.clear()
  }
}
