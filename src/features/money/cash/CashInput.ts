import type { AddressesByCountry } from '../../../ui/addresses/addressFields'
import { createInputContext } from '../../../ui/forms/InputContext'

export interface CashValues {
  readonly amount: string
  /** The chosen method, its partner, and the id of the chosen bank or place. */
  readonly subType: number | null
  readonly partner: number | null
  readonly partnerReference: number | null
  /** The number of a Western Union transfer, as typed. */
  readonly mtcn: string
  readonly relationshipToSender: string
  readonly transactionReason: string
  /** Western Union has sent the last request back and asks for the reason. This can happen with any amount. */
  readonly needsTransactionReason: boolean
  readonly myWUNumber: string
  readonly enrollInMyWU: boolean
  /** The person who gets the cash through Western Union. */
  readonly receiverName1: string
  readonly receiverName2: string
  readonly receiverName3: string
  readonly addressByCountry: AddressesByCountry
  readonly receiverMessage: string
  readonly senderPromoCode: string
  /** The user pays for the transfer in cash, at a counter. */
  readonly paysAtCounter: boolean
}

export const noCashValues: CashValues = {
  amount: '',
  subType: null,
  partner: null,
  partnerReference: null,
  mtcn: '',
  relationshipToSender: '',
  transactionReason: '',
  needsTransactionReason: false,
  myWUNumber: '',
  enrollInMyWU: false,
  receiverName1: '',
  receiverName2: '',
  receiverName3: '',
  addressByCountry: {},
  receiverMessage: '',
  senderPromoCode: '',
  paysAtCounter: false,
}

/** The values that were sent last, and why they were refused. The form starts with them. */
export const CashInput = createInputContext<CashValues>()
