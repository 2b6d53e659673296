import { emailSchema, nonEmptyStringSchema, positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'
import type { PayCardRequest } from './requestPayCard'

const payCardLinkRequestSchema = j.object<PayCardRequest>({
  employer: nonEmptyStringSchema.required(),
  employerCity: nonEmptyStringSchema.required(),
  payCardCoordinatorName: nonEmptyStringSchema.required(),
  payCardCoordinatorEmail: emailSchema.required(),
  userId: positiveIntegerSchema.required(),
})

/**
 * Returns the request as it was typed, without the changes of the schema: a person reads it and writes to this address.
 */
export const validatePayCardLinkRequest = (request: PayCardRequest): Checked<PayCardRequest> => {
  const { error } = j.validate(request, payCardLinkRequestSchema)
  return error ? { error } : { error: null, value: request }
}
