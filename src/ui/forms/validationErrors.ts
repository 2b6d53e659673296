import {
  type ErrorDetails,
  oneKeyError,
  serverError,
  type ValidatedError,
} from '../../../contract/ValidatedError'

/** For a form that tells of a lost answer in its own place: one that sends by itself, or has a retry of its own. */
export const connectionFailed = oneKeyError('connectionFailed')

/** Everything that is wrong in a form, one entry for each path. */
export type ValidationErrors = readonly ErrorDetails[]

/** The field or condition that an error names, as in "amount" or "kyc.dateOfBirth". */
export const errorKey = ({ context, path }: ErrorDetails) => path.join('.') || (context?.label ?? '')

/** Password warnings stand one level below their key, so a key also covers what lies under it. */
const isUnder = (details: ErrorDetails, key: string) => {
  const own = errorKey(details)
  return own === key || own.startsWith(`${key}.`)
}

export const isOneOf = (details: ErrorDetails, keys: readonly string[]) =>
  keys.some((key) => isUnder(details, key))

/** The error that a field shows: the first of its keys that has one. */
export const firstErrorOf = (errors: ValidationErrors, keys: readonly string[]) => {
  for (const key of keys) {
    const found = errors.find((details) => isUnder(details, key))
    if (found) return found
  }
  return undefined
}

/** The errors after a refusal. Of two with the same path the later one holds. */
export const errorsOf = (error: ValidatedError | null | undefined): ValidationErrors => [
  ...new Map((error ?? serverError).details.map((details) => [errorKey(details), details])).values(),
]

/** The errors after one field was checked again: only what that field shows may have changed. */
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

/** The end of an error's message id, after the name of the form. */
export const messageIdSuffix = ({ context, path, type }: ErrorDetails) => {
  if (type === 'string.corrupt') return type
  const patternName = type === 'string.pattern.name' ? context?.name : ''
  // A place in a list does not change the text.
  const names = path.filter((element) => !/^\d*$/.test(element))
  return [...names, messageTypes[type] ?? type, patternName].filter(Boolean).join('.')
}

/** One refusal out of several checks; null when all have passed. */
export const joinErrors = (...errors: readonly (ValidatedError | null)[]): ValidatedError | null => {
  const details = errors.flatMap((error) => error?.details ?? [])
  return details.length > 0 ? { __typename: 'ValidatedError', details } : null
}

/** What an amount field shows: every limit that the host may find the amount outside of. */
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
