/*
 * Checks for exactly four characters that pass the shared numeric schema; as a string, "0123"
 * keeps its leading zero.
 */
import { numericStringSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface Last4SSN {
  readonly last4SSN: string
}

const schema = j.object<Last4SSN>({ last4SSN: numericStringSchema.length(4).required() })

export const validateLast4SSN = (values: Last4SSN) => j.validate(values, schema)
