import type { RecipientValues } from '../../contacts/find/Recipient'
import { createInputContext } from '../../ui/forms/InputContext'

/** The other person of a flow, whom its steps share. */
export const RecipientInput = createInputContext<RecipientValues>()
