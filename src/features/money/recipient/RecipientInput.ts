import { createInputContext } from '../../../ui/forms/InputContext'
import { noRecipient, type RecipientValues } from '../../contacts/find/Recipient'

export interface RecipientInputValues extends RecipientValues {
  readonly amount: string
  readonly currencyCode: string
  readonly message: string
}

export const noAmount = { amount: '', message: '' }

/** The first values of a flow between two people. */
export const recipientValues = (currencyCode: string): RecipientInputValues => ({
  ...noRecipient,
  ...noAmount,
  currencyCode,
})

/** The other person and the amount. All steps of the flow share them. */
export const RecipientInput = createInputContext<RecipientInputValues>()
