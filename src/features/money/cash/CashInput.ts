import type { AddressesByCountry } from '../../../ui/addresses/addressFields'
import { createInputContext } from '../../../ui/forms/InputContext'

export interface CashValues {
  readonly amount: string
  /** Where the money comes from or goes to: the method, its partner, and which of its banks or places. */
  readonly subType: number | null
  readonly partner: number | null
  readonly partnerReference: number | null
  /** The number of a Western Union transfer, as typed. */
  readonly mtcn: string
  readonly relationshipToSender: string
  readonly transactionReason: string
  /** Western Union has sent the last request back to hear the reason, whatever the amount. */
  readonly needsTransactionReason: boolean
  readonly myWUNumber: string
  readonly enrollInMyWU: boolean
  /** Who gets cash through Western Union. */
  readonly receiverName1: string
  readonly receiverName2: string
  readonly receiverName3: string
  readonly addressByCountry: AddressesByCountry
  readonly receiverMessage: string
  readonly senderPromoCode: string
  /** The user pays for it in cash, at a counter. */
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

/** What was sent last, and why it came back. The form begins with it. */
export const CashInput = createInputContext<CashValues>()
