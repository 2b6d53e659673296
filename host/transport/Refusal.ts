import { oneKeyError, type ValidatedError } from '../../contract/ValidatedError.ts'

/** Thrown by a call that will not do what was asked; the client gets `error`. */
export class Refusal extends Error {
  readonly error: ValidatedError
  readonly status: number

  constructor(error: ValidatedError, status = 400) {
    super(error.details[0]?.message)
    this.error = error
    this.status = status
  }
}

export function refuse(key: string, status = 400): never {
  throw new Refusal(oneKeyError(key), status)
}
