import { positiveIntegerSchema, unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface HelpTicket {
  readonly attachment: null
  readonly description: string
  readonly title: string
  readonly userId: number
}

// Users may also write "<" to support.
const writtenSchema = unescapedStringSchema.trim().required()

const helpTicketSchema = j.object<HelpTicket>({
  attachment: j.any(),
  description: writtenSchema,
  title: writtenSchema,
  userId: positiveIntegerSchema.required(),
})

/** The ticket is sent as it was typed, including spaces at both ends. */
export const validateHelpTicket = (ticket: HelpTicket): Checked<HelpTicket> => {
  const { error } = j.validate(ticket, helpTicketSchema)
  return error ? { error } : { error: null, value: ticket }
}
