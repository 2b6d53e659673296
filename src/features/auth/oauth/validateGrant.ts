/*
 * Checks the parameters of a grant request against one schema and returns the validator's result
 * unchanged. `allow` must be present, while the string parameters may be absent. When given,
 * `response_type` and `scope` each accept a single value, and `state` may have at most 40
 * characters.
 */
import { positiveIntegerSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface GrantRequest {
  readonly allow: boolean
  readonly client_id?: string
  readonly redirect_uri?: string
  readonly response_type?: string
  readonly scope?: string
  readonly state?: string
  readonly userId?: number
}

const schema = j.object<GrantRequest>({
  allow: j.boolean().required(),
  client_id: j
    .string()
    .min(8)
    .max(40)
    .pattern(/[\w-]+$/, 'base64Characters'),
  redirect_uri: j
    .string()
    .min(8)
    .max(40)
    .pattern(/[^/?#:]/, 'mustEncodeURL'),
  response_type: j.string().trim().valid('token'),
  scope: j.string().trim().valid('transfer_money'),
  state: j.string().max(40),
  userId: positiveIntegerSchema,
})

/** Unknown parameters are refused too. */
export const validateGrant = (parameters: object) => j.validate(parameters, schema)
