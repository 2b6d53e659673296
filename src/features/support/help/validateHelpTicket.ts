import { positiveIntegerSchema, unescapedStringSchema } from '../../../ui/forms/fieldSchemas'
import { type Checked, schemaValidator as j } from '../../../ui/forms/schemaValidator'

export interface HelpTicket {
  readonly attachment: null
  readonly description: string
  readonly title: string
  readonly userId: number
}

// People write "<" to support as well.
const writtenSchema = unescapedStringSchema.trim().required()

const helpTicketSchema = j.object<HelpTicket>({
  attachment: j.any(),
  description: writtenSchema,
  title: writtenSchema,
  userId: positiveIntegerSchema.required(),
})

/** The ticket goes out as it was typed, blanks at its ends included. */
export const validateHelpTicket = (ticket: HelpTicket): Checked<HelpTicket> => {
  const { error } = j.validate(ticket, helpTicketSchema)
  return error ? { error } : { error: null, value: ticket }
}
