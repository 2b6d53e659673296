/** The one shape of a refusal: a failed check in a form, a mutation's `error`, a REST answer's `error`. */
export interface ValidatedError {
  readonly __typename: 'ValidatedError'
  readonly details: readonly ErrorDetails[]
}

export interface ErrorDetails {
  readonly __typename: 'ErrorDetails'
  /** English text for developers; users see the catalogue's text. */
  readonly message: string
  /** The first element is the error key: a field such as "amount" or a condition such as "fundsUnavailable". */
  readonly path: readonly string[]
  readonly type: string
  readonly context: ErrorContext | null
}

export interface ErrorContext {
  readonly __typename: 'ErrorContext'
  readonly by?: unknown
  readonly dupePos?: unknown
  readonly key?: string | null
  readonly knownMisses?: unknown
  readonly label?: string | null
  readonly limit?: number | string | null
  readonly name?: string | null
  readonly order?: unknown
  readonly path?: unknown
  readonly patternLabel?: string | null
  readonly pos?: unknown
  readonly unknownMisses?: unknown
  /** The refused input of a "string.corrupt" failure. */
  readonly v?: string | null
  /** The host's own text, shown as it stands. */
  readonly textOverride?: string | null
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

/** The refusal for one condition, such as "fundsUnavailable" or "password". */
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

/** Stands for every failure that has no details of its own. */
export const serverError = oneKeyError('serverError')

/** The error key of a refusal: the field or condition that it names first. */
export const errorKeyOf = (error: ValidatedError): string | undefined => error.details[0]?.path[0]
