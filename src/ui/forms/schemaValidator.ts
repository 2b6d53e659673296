import Joi from 'joi'
import { FilterXSS } from 'xss'
import type { ErrorContext, ErrorDetails, ValidatedError } from '../../../contract/ValidatedError'

// Nothing that the first page shows may import this module directly. Forms import their schemas on use.

/** The result of a check: the values as the host expects them, or the errors. */
export type Checked<Value> =
  | { readonly error: null; readonly value: Value }
  | { readonly error: ValidatedError; readonly value?: undefined }

const filter = new FilterXSS()
// joi's own type. Inside `extend()`, `string()` would already be the one that refuses markup.
const text = Joi.string()

const root: Joi.Root & { unescapedString(): Joi.StringSchema; stringInt(): Joi.StringSchema } = Joi.extend(
  { type: 'unescapedString', base: text },
  {
    type: 'stringInt',
    base: text,
    coerce: {
      from: 'number',
      method: (value) => ({ value: Number.isInteger(value) ? String(value) : value }),
    },
  },
  {
    type: 'string',
    base: text,
    messages: { 'string.corrupt': '{{#label}} is corrupt' },
    validate: (value, { error }) =>
      filter.process(value) === value ? { value } : { value, errors: error('string.corrupt', { v: value }) },
  },
)

const contextKeys = [
  'by',
  'dupePos',
  'key',
  'knownMisses',
  'label',
  'limit',
  'name',
  'order',
  'path',
  'patternLabel',
  'pos',
  'unknownMisses',
  'v',
] as const

/** Leaves out joi's copy of the checked value, which may be a secret. */
const contextOf = (context: Joi.Context): ErrorContext => ({
  __typename: 'ErrorContext',
  ...Object.fromEntries(contextKeys.map((key) => [key, context[key] || null])),
})

const toValidatedError = (error: Joi.ValidationError): ValidatedError => ({
  __typename: 'ValidatedError',
  details: error.details.map(
    ({ context, message, path, type }): ErrorDetails => ({
      __typename: 'ErrorDetails',
      message,
      path: path.map(String),
      type,
      context: context ? contextOf(context) : null,
    }),
  ),
})

/** Checks a value and returns all errors, in the same format as a refusal by the host. */
const validate = <Value>(
  value: unknown,
  schema: Joi.Schema<Value>,
  options?: Joi.ValidationOptions,
): Checked<Value> => {
  const result = schema.validate(value, { abortEarly: false, ...options })
  return result.error ? { error: toValidatedError(result.error) } : { error: null, value: result.value }
}

/** Builds all schemas of the client. Its `string()` refuses markup. For secrets, use `unescapedString()`. */
export const schemaValidator = Object.assign(root, { validate })
