import {
  type ErrorDetails,
  oneKeyError,
  serverError,
  type ValidatedError,
} from '../../../contract/ValidatedError'

/** For forms that show a lost answer themselves, because they send automatically or have their own retry. */
export const connectionFailed = oneKeyError('connectionFailed')
/** A new release has deleted a file that the form needs. A notice with the same text offers to reload. */
export const outdated = oneKeyError('outdated')

/** All errors of a form, with one entry for each path. */
export type ValidationErrors = readonly ErrorDetails[]

/** The field or condition that an error belongs to, such as "amount" or "kyc.dateOfBirth". */
export const errorKey = ({ context, path }: ErrorDetails) => path.join('.') || (context?.label ?? '')

/** A key also covers the keys below it, because password warnings are one level below theirs. */
const isUnder = (details: ErrorDetails, key: string) => {
  const own = errorKey(details)
  return own === key || own.startsWith(`${key}.`)
}

export const isOneOf = (details: ErrorDetails, keys: readonly string[]) =>
  keys.some((key) => isUnder(details, key))

/** Returns the error that a field shows: the one for the first of its keys that has an error. */
export const firstErrorOf = (errors: ValidationErrors, keys: readonly string[]) => {
  for (const key of keys) {
    const found = errors.find((details) => isUnder(details, key))
    if (found) return found
  }
  return undefined
}

/** The errors after a refusal. If two have the same path, the later one counts. */
export const errorsOf = (error: ValidatedError | null | undefined): ValidationErrors => [
  ...new Map((error ?? serverError).details.map((details) => [errorKey(details), details])).values(),
]

/** The errors after a new check of one field. Only errors that this field shows may change. */
export const errorsAfterFieldCheck = (
  before: ValidationErrors,
  error: ValidatedError | null,
  keys: readonly string[],
): ValidationErrors => [
  ...before.filter((details) => !isOneOf(details, keys)),
  ...(error ? errorsOf(error).filter((details) => isOneOf(details, keys)) : []),
]

const messageTypes: Readonly<Record<string, string>> = {
  'any.only': 'any.allowOnly',
  'string.empty': 'any.empty',
  'string.pattern.base': 'string.regex.base',
  'string.pattern.name': 'string.regex.name',
}

/** The end of an error's message id, after the form's name. */
export const messageIdSuffix = ({ context, path, type }: ErrorDetails) => {
  if (type === 'string.corrupt') return type
  const patternName = type === 'string.pattern.name' ? context?.name : ''
  // An index in a list doesn't change the text.
  const names = path.filter((element) => !/^\d*$/.test(element))
  return [...names, messageTypes[type] ?? type, patternName].filter(Boolean).join('.')
}

/** Joins the errors of several checks. Null if there are none. */
export const joinErrors = (...errors: readonly (ValidatedError | null)[]): ValidatedError | null => {
  const details = errors.flatMap((error) => error?.details ?? [])
  return details.length > 0 ? { __typename: 'ValidatedError', details } : null
}

/** The errors that an amount field shows, with every limit that the host may apply. */
export const amountErrorKeys = [
  'amount',
  'above180DayLimit',
  'above24HourLimit',
  'above24HourWithdrawalLimit',
  'above30DayDepositLimit',
  'above30DayLimit',
  'above30DayWithdrawalLimit',
  'aboveLocationMaximum',
  'aboveMaxAmount',
  'aboveRunningTransactionCap',
  'amountTooLarge',
  'belowMinimum',
  'fundsUnavailable',
  'staleFXQuote',
  'transactionExceedThreshold',
] as const
