/*
 * Checks only that a code was typed; whether it's the right one is decided elsewhere.
 */
import { nonEmptyStringSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

const schema = j.object<{ code: string }>({ code: nonEmptyStringSchema.required() })

export const validateCode = (values: { readonly code: string }) => j.validate(values, schema)
