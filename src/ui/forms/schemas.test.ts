import { expect, test } from 'vitest'
import { serverError } from '../../../contract/ValidatedError'
import {
  adultBirthDateSchema,
  amountSchema,
  digitsOnlySchema,
  emailSchema,
  nonEmptyStringSchema,
  numericStringSchema,
  personNameSchema,
  phoneCharactersSchema,
  phoneDigitsSchema,
  unescapedStringSchema,
} from './fieldSchemas'
import { passwordSchema, passwordWarningSchema } from './passwordRules'
import { passwordWarningsOf } from './passwordWarningsOf'
import { schemaValidator } from './schemaValidator'
import { messageIdSuffix } from './validationErrors'

const { validate } = schemaValidator

const schemas = {
  adultBirthDateSchema: adultBirthDateSchema().required(),
  amountSchema,
  digitsOnlySchema,
  emailSchema,
  nonEmptyStringSchema,
  numericStringSchema,
  personNameSchema,
  phoneCharactersSchema,
  phoneDigitsSchema,
  unescapedStringSchema,
}

test.each([
  ['adultBirthDateSchema', '', 'any.required'],
  ['adultBirthDateSchema', 'Invalid Date', 'date.base'],
  ['digitsOnlySchema', ' 12-3 4 ', '1234'],
  ['digitsOnlySchema', 'abc', 'any.empty'],
  ['emailSchema', ' Ana@Example.COM ', 'ana@example.com'],
  ['emailSchema', '\u202aana@example.com\u200b', 'ana@example.com'],
  ['emailSchema', 'ana@localhost', 'string.email'],
  ['amountSchema', 10.12, 10.12],
  ['amountSchema', 10.123, 'number.precision'],
  ['amountSchema', '10', 'number.base'],
  ['nonEmptyStringSchema', '  ', 'any.empty'],
  ['nonEmptyStringSchema', 'a<b', 'string.corrupt'],
  ['unescapedStringSchema', 'a<b', 'a<b'],
  ['numericStringSchema', '12a', 'string.regex.name.isNumeric'],
  ['personNameSchema', 'D\u2019Arcy ', 'D`Arcy'],
  ['personNameSchema', 'Ana 2', 'string.regex.name.non-numeric'],
  ['phoneCharactersSchema', '+1 (201) 555-0123', '12015550123'],
  ['phoneCharactersSchema', '\u202a201.555\u20110123\u202c', '2015550123'],
  ['phoneCharactersSchema', '２０１ ５５５ ０１２３', '2015550123'],
  ['phoneCharactersSchema', '123abc', 'string.regex.name.invalidPhoneCharacters'],
  ['phoneDigitsSchema', '1'.repeat(21), 'string.regex.base'],
] as const)('the result of %s for %j is %j', (name, input, expected) => {
  const { error, value } = validate<unknown>(input, schemas[name])
  expect(error?.details[0] ? messageIdSuffix(error.details[0]) : value).toBe(expected)
})

test('stringInt turns whole numbers into strings and refuses other numbers', () => {
  expect(validate(5, schemaValidator.stringInt()).value).toBe('5')
  expect(validate(5.5, schemaValidator.stringInt()).error?.details[0]?.type).toBe('string.base')
})

test('the constant serverError equals the error of the validator', () => {
  const schema = schemaValidator.object({ serverError: schemaValidator.boolean().invalid(true) })
  expect(validate({ serverError: true }, schema).error).toEqual(serverError)
})

test.each([
  ['abcdefgh', 'string.regex.name.requiredCharacters'],
  ['abcdefg1', undefined],
  ['abc defg1', 'string.regex.name.characterWhitelist'],
  ['abcde1!', 'string.min'],
  ['abcdefghijklmno12', 'string.max'],
  ['', 'any.empty'],
])('the password "%s" has the error %s', (password, expected) => {
  const details = validate(password, passwordSchema).error?.details[0]
  expect(details && messageIdSuffix(details)).toBe(expected)
})

test.each([
  ['abcdefgh1', 'sequences', false],
  ['12345678', 'top10', false],
  ['qwertyuiop', 'top100', false],
  ['19850312', 'date', true],
  ['tr4Lx!9q2Z', undefined, true],
])('the password %s has the warning %s and is accepted: %s', async (password, warning, passes) => {
  const warnings = await passwordWarningsOf(password)
  expect(warnings).toEqual(warning && { [warning]: true })
  expect(
    validate(
      { passwordWarnings: warnings },
      schemaValidator.object({ passwordWarnings: passwordWarningSchema }),
    ).error === null,
  ).toBe(passes)
})
