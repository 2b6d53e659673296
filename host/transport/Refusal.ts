import {
  type ErrorContext,
  type ErrorDetails,
  oneKeyError,
  type ValidatedError,
} from '../../contract/ValidatedError.ts'

/**
 * Thrown by a call that refuses what was requested. The client gets `error`, or a `body` that says it in another way.
 */
export class Refusal extends Error {
  readonly error: ValidatedError
  readonly status: number
  readonly body: object

  constructor(error: ValidatedError, status = 400, body: object = { error }) {
    super(error.details[0]?.message)
    this.error = error
    this.status = status
    this.body = body
  }
}

export function refuse(key: string, status = 400): never {
  throw new Refusal(oneKeyError(key), status)
}

interface Particulars extends Partial<Pick<ErrorDetails, 'message' | 'type'>> {
  readonly context?: ErrorContext | undefined
}

/** Refuses a field and says why, such as with the type "any.required" for an empty field. */
export function refuseAs(path: readonly string[], { context, ...particulars }: Particulars): never {
  const { details, ...error } = oneKeyError(path.join('.'))
  throw new Refusal({
    ...error,
    details: details.map((only) => ({
      ...only,
      ...particulars,
      path,
      context: only.context && { ...only.context, ...context },
    })),
  })
}
