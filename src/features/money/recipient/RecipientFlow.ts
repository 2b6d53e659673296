import type { ComponentType } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import type { Route } from '../../../ui/pages/Route'
import type { Recipient } from '../../contacts/find/Recipient'

/**
 * What differs between sending and requesting money in the first steps, which ask for the person, the edition and the
 * amount.
 */
export interface RecipientFlow {
  readonly flow: 'send-money' | 'request-money'
  readonly userRoute: Extract<Route, `${string}/user`>
  readonly appPickerRoute: Extract<Route, `${string}/user/:userHandle/${string}`>
  readonly amountRoute: Extract<Route, `${string}/user/:userHandle/amount`>
  /** The label of the field for the person's address or number. */
  readonly userLabelId: MessageId
  /** "Send To" or "Request From". */
  readonly formLabelId: MessageId
  /** Asks whether the user means the one person who was found in another edition. */
  readonly confirmationLabelId: MessageId
  readonly AmountForm: ComponentType<AmountFormProps>
}

export interface AmountFormProps {
  readonly recipient: Recipient
  readonly userHandle: string
  readonly onBack: () => void
}
