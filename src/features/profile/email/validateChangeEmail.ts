import { emailSchema, unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'

interface Change {
  readonly newEmail: string
  /** Left out if the user has no e-mail address yet. */
  readonly oldEmail?: string
  readonly password: string
}

const schema = j.object<Change>({
  newEmail: emailSchema.required().invalid(j.ref('oldEmail')),
  oldEmail: j.string(),
  password: unescapedStringSchema.required(),
})

export const validateChangeEmail = (change: Change): Checked<Change> => j.validate<Change>(change, schema)
