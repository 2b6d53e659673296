import type { FoundBiller } from '../../../../contract/billPay'
import { createInputContext } from '../../../ui/forms/InputContext'

/** A company in the United States as the user describes it. */
export interface NewVendor {
  readonly vendorName: string
  readonly vendorAddress: string
  readonly vendorCity: string
  readonly vendorState: string
  readonly vendorZip: string
  readonly vendorPhoneNumber: string
  readonly vendorAccountNumber: string
}

export const noVendor: NewVendor = {
  vendorName: '',
  vendorAddress: '',
  vendorCity: '',
  vendorState: '',
  vendorZip: '',
  vendorPhoneNumber: '',
  vendorAccountNumber: '',
}

/** What the last search has found, and for which of the user's account numbers. */
export interface FoundBillers {
  readonly accountNumber: string
  readonly billers: readonly FoundBiller[]
}

export interface NewVendorValues extends NewVendor {
  readonly found: FoundBillers | null
}

/** What the search asks also fills the form for a company that is paid by check. */
export const NewVendorInput = createInputContext<NewVendorValues>()
