import type { Schema, StringSchema } from 'joi'
import { nearSubdivisions } from '../../locale/addresses/subdivisions'
import { schemaValidator } from '../../ui/forms/schemaValidator'
import type { AddressField } from './addressFields'

// Import this module only on use, like all schemas.

type FieldSchemas = Readonly<Partial<Record<AddressField | 'countryCode', Schema>>>

const text = schemaValidator.string().trim()
const needed = text.required()
const optional = text.allow('', null)

const only = (...codes: string[]) => schemaValidator.string().valid(...codes)
const regionOf = (countryCode: string) =>
  only(...(nearSubdivisions.get(countryCode) ?? []).map(({ code }) => code)).required()

const postcode = (pattern: RegExp, schema: StringSchema = needed) => schema.pattern(pattern)

// Area and district, such as "M1", "EC2", "W1A" or "SW1A", then sector and unit. "GIR 0AA" belongs to a bank.
const britishPostcode = /^(gir 0aa|[a-z](\d{1,2}|\d[a-z]|[a-hj-y]\d{1,2}|[a-hj-y]\d[a-z])\s?\d[a-z]{2})$/i

const defaultFields = {
  line1: needed,
  line2: optional,
  locality: needed,
  postcode: needed,
  regionCode: schemaValidator.string().required(),
}

const fieldSchemasByCountry = {
  AR: {
    countryCode: only('AR'),
    line1: needed,
    line2: optional,
    locality: needed,
    postcode: postcode(/^[A-Z]\d{4}[A-Z]{3}$/, needed.uppercase()),
  },
  CA: {
    countryCode: only('CA'),
    line1: schemaValidator.string().required(),
    line2: optional,
    locality: needed,
    postcode: postcode(/^[A-Z]\d[A-Z]\s*\d[A-Z]\d$/, needed.uppercase()),
    regionCode: regionOf('CA'),
  },
  DEFAULT: defaultFields,
  GB: {
    countryCode: only('GB'),
    line1: needed,
    line2: optional,
    locality: optional,
    postcode: postcode(britishPostcode),
    regionCode: regionOf('GB'),
  },
  MT: {
    countryCode: only('MT'),
    line1: needed,
    line2: optional,
    locality: optional,
    postcode: postcode(/^[a-z]{3}\s?\d{3}\s?\d$/i),
  },
  MX: {
    countryCode: only('MX'),
    line1: needed,
    line2: needed,
    locality: needed,
    postcode: postcode(/^\d{5}$/),
    regionCode: regionOf('MX'),
  },
  PH: {
    countryCode: only('PH'),
    line1: needed.max(40),
    line2: text.allow('').max(40),
    locality: needed.pattern(/^[a-z\d]/i, 'ascii-string'),
    postcode: postcode(/^\d{4}$/),
    regionCode: regionOf('PH'),
  },
  US: {
    countryCode: only('US'),
    line1: needed,
    line2: optional,
    locality: needed,
    postcode: postcode(/^\d{5}(-\d{4})?$/),
    regionCode: regionOf('US'),
  },
  VN: defaultFields,
} satisfies Readonly<Record<string, FieldSchemas>>

/** The rules for the addresses of each country. If a country is missing here, it has no rules. */
export const addressSchemasByCountry: Readonly<Record<string, Schema | undefined>> = Object.fromEntries(
  Object.entries(fieldSchemasByCountry).map(([countryCode, fields]) => [
    countryCode,
    schemaValidator.object(fields).unknown(),
  ]),
)
