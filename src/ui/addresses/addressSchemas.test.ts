import { expect, test } from 'vitest'
import { schemaValidator } from '../../ui/forms/schemaValidator'
import { messageIdSuffix } from '../../ui/forms/validationErrors'
import { addressSchemasByCountry } from './addressSchemas'

const base = { line1: '12 Alder Road', line2: '', locality: 'Fairview' }

const addresses = {
  AR: { ...base, countryCode: 'AR', postcode: 'B1828HKH' },
  CA: { ...base, countryCode: 'CA', postcode: 'K1A 0B1', regionCode: 'ON' },
  DEFAULT: { ...base, countryCode: 'FR', postcode: '75001', regionCode: '75' },
  GB: { ...base, countryCode: 'GB', postcode: 'SW1A 1AA', regionCode: 'WSM' },
  MT: { ...base, countryCode: 'MT', postcode: 'VLT 1117' },
  MX: { ...base, countryCode: 'MX', line2: 'Centro', postcode: '06000', regionCode: 'CMX' },
  PH: { ...base, countryCode: 'PH', postcode: '1100', regionCode: 'MAN' },
  US: { ...base, countryCode: 'US', postcode: '12345', regionCode: 'CA' },
}

const check = (country: keyof typeof addresses, changes: object) => {
  const schema = addressSchemasByCountry[country]
  if (!schema) throw new Error(`No schema for ${country}`)
  return schemaValidator.validate({ ...addresses[country], ...changes }, schema)
}

test.each([
  ['AR', {}],
  ['AR', { postcode: ' b1828hkh ' }],
  ['CA', { postcode: 'k1a0b1' }],
  ['CA', { postcode: 'K1A   0B1', line1: '   ' }],
  ['DEFAULT', {}],
  ['GB', { postcode: 'sw1a 1aa', locality: '' }],
  ['GB', { postcode: 'M11AE' }],
  ['GB', { postcode: 'EC2V 7HH' }],
  ['GB', { postcode: 'W1A 0AX' }],
  ['GB', { postcode: 'gir 0aa' }],
  ['MT', { postcode: 'VLT1117', locality: null }],
  ['MX', {}],
  ['PH', { line2: undefined, locality: 'Quezon City' }],
  ['PH', { regionCode: '07' }],
  ['US', { postcode: '12345-6789', line2: null, countryCode: undefined }],
] as const)('an address in %s with %o is accepted', (country, changes) => {
  expect(check(country, changes).error).toBeNull()
})

test.each([
  ['AR', { postcode: '1828' }, 'postcode.string.regex.base'],
  ['CA', { countryCode: 'US' }, 'countryCode.any.allowOnly'],
  ['DEFAULT', { regionCode: '' }, 'regionCode.any.empty'],
  ['GB', { postcode: 'London SW1A 1AA' }, 'postcode.string.regex.base'],
  ['GB', { postcode: 'SW1A 1AA x' }, 'postcode.string.regex.base'],
  ['GB', { postcode: 'AI1 1AA' }, 'postcode.string.regex.base'],
  ['MT', { postcode: '1117' }, 'postcode.string.regex.base'],
  ['MX', { line2: '' }, 'line2.any.empty'],
  ['PH', { line1: 'x'.repeat(41) }, 'line1.string.max'],
  ['PH', { line2: null }, 'line2.string.base'],
  ['PH', { locality: '(Quezon)' }, 'locality.string.regex.name.ascii-string'],
  ['US', { line1: '   ' }, 'line1.any.empty'],
  ['US', { line1: '<script>' }, 'line1.string.corrupt'],
  ['US', { postcode: '12345-678' }, 'postcode.string.regex.base'],
  ['US', { regionCode: '' }, 'regionCode.any.allowOnly'],
  ['US', { regionCode: 'ON' }, 'regionCode.any.allowOnly'],
] as const)('an address in %s with %o is refused', (country, changes, expected) => {
  const [first] = check(country, changes).error?.details ?? []
  if (!first) throw new Error('The address passed')
  expect(`${first.path}.${messageIdSuffix({ ...first, path: [] })}`).toBe(expected)
})
