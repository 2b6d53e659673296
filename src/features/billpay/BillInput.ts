import { createInputContext } from '../../ui/forms/InputContext'

export type BillCountry = 'MX' | 'US'

/** What the user has typed for a payment. It is kept after Back or a change of account, until the visit ends. */
export interface BillValues {
  /** The country whose companies are listed. Null means the user's own country. */
  readonly country: BillCountry | null
  /** The company for which the other values were typed. */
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
