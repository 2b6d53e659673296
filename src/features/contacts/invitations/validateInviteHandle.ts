import { emailSchema } from '../../../ui/forms/fieldSchemas'
import { schemaValidator as j } from '../../../ui/forms/schemaValidator'

interface InviteValues {
  readonly email: string
}

const inviteSchema = j.object<InviteValues>({ email: emailSchema.required() })

export const validateInviteHandle = (values: InviteValues) => j.validate<InviteValues>(values, inviteSchema)
