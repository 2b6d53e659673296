import Joi from 'joi'
import { FilterXSS } from 'xss'
import type { ErrorContext, ErrorDetails, ValidatedError } from '../../../contract/ValidatedError'

// Forms import their schemas on use: nothing that the first page shows may import this module at once.

/** What a check gives: the values as the host wants them, or what is wrong with them. */
export type Checked<Value> =
  | { readonly error: null; readonly value: Value }
  | { readonly error: ValidatedError; readonly value?: undefined }

const filter = new FilterXSS()
// The plain type: `string()` inside extend() would already be the filtered one.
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

/** Checks a value and reports all that is wrong, in the shape in which the host refuses. */
const validate = <Value>(
  value: unknown,
  schema: Joi.Schema<Value>,
  options?: Joi.ValidationOptions,
): Checked<Value> => {
  const result = schema.validate(value, { abortEarly: false, ...options })
  return result.error ? { error: toValidatedError(result.error) } : { error: null, value: result.value }
}

/** Builds every schema of the client. Its `string()` refuses markup; `unescapedString()` is for secrets. */
export const schemaValidator = Object.assign(root, { validate })
