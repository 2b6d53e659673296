import { createInputContext } from '../../../ui/forms/InputContext'
import { noRecipient, type RecipientValues } from '../../contacts/find/Recipient'

export interface RecipientInputValues extends RecipientValues {
  readonly amount: string
  readonly currencyCode: string
  readonly message: string
}

export const noAmount = { amount: '', message: '' }

/** How a flow between two people begins. */
export const recipientValues = (currencyCode: string): RecipientInputValues => ({
  ...noRecipient,
  ...noAmount,
  currencyCode,
})

/** The other person of a flow, and how much, which its steps share. */
export const RecipientInput = createInputContext<RecipientInputValues>()
