import type { ErrorFields } from './generated/documents.ts'

type AnsweredDetails = ErrorFields['details'][number]

/** Details of a failed check. Forms and REST answers set only the fields that matter. */
export type ErrorContext = Partial<NonNullable<AnsweredDetails['context']>> & {
  /** The biller has closed for good. */
  readonly staleVendor?: boolean
}

export interface ErrorDetails extends Omit<AnsweredDetails, 'context'> {
  readonly context: ErrorContext | null
}

/** Every refusal has this shape: a failed check in a form, a mutation's `error` and the `error` of a REST answer. */
export interface ValidatedError extends Omit<ErrorFields, 'details'> {
  readonly details: readonly ErrorDetails[]
}

const emptyContext = {
  by: null,
  dupePos: null,
  knownMisses: null,
  limit: null,
  name: null,
  order: null,
  path: null,
  patternLabel: null,
  pos: null,
  unknownMisses: null,
  v: null,
}

/** A refusal with a single key, such as "fundsUnavailable" or "password". */
export const oneKeyError = (key: string, type = 'any.invalid'): ValidatedError => ({
  __typename: 'ValidatedError',
  details: [
    {
      __typename: 'ErrorDetails',
      message: `"${key}" contains an invalid value`,
      path: [key],
      type,
      context: { __typename: 'ErrorContext', ...emptyContext, key, label: key },
    },
  ],
})

/** Used for every failure that has no details of its own. */
export const serverError = oneKeyError('serverError')

/** Whether an answer's `error` comes from the host. A gateway's error has another shape, such as "Too Many Requests". */
export const isRefusal = (error: Partial<ValidatedError> | null | undefined): error is ValidatedError => {
  const details = error?.details
  return Array.isArray(details) && details.length > 0 && details.every((one) => Array.isArray(one?.path))
}

/** Reads the `error` of an answer that is known to come from the host. */
export const refusalOf = (error: Partial<ValidatedError> | undefined): ValidatedError =>
  isRefusal(error) ? error : serverError

/** The error key of a refusal: the field or condition that it names first. */
export const errorKeyOf = (error: ValidatedError): string | undefined => error.details[0]?.path[0]
