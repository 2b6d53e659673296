import { createInputContext } from '../../ui/forms/InputContext'

export type BillCountry = 'MX' | 'US'

/** What the user has typed for a payment. It outlives Back and a change of account, and ends with the visit. */
export interface BillValues {
  /** Whose companies are listed; the user's own country until another one is chosen. */
  readonly country: BillCountry | null
  /** The company for which the rest was typed. */
  readonly vendorId: string | null
  readonly amount: string
  readonly memo: string
  /** The chosen product of a Mexican company. */
  readonly productId: number | null
  /** Each number is typed twice. */
  readonly billNumber: string
  readonly confirmBillNumber: string
  readonly phoneNumber: string
  readonly confirmPhoneNumber: string
  readonly accountNumber: string
  readonly confirmAccountNumber: string
}

export const noBillValues: BillValues = {
  country: null,
  vendorId: null,
  amount: '',
  memo: '',
  productId: null,
  billNumber: '',
  confirmBillNumber: '',
  phoneNumber: '',
  confirmPhoneNumber: '',
  accountNumber: '',
  confirmAccountNumber: '',
}

export const BillInput = createInputContext<BillValues>()
