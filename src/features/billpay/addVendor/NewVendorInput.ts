import type { FoundBiller } from '../../../../contract/billPay'
import { createInputContext } from '../../../ui/forms/InputContext'

/** A company in the United States, as the user has entered it. */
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

/** The companies that the last search found, and the account number that the user typed for it. */
export interface FoundBillers {
  readonly accountNumber: string
  readonly billers: readonly FoundBiller[]
}

export interface NewVendorValues extends NewVendor {
  readonly found: FoundBillers | null
}

/** The values of the search also fill the form for a company that is paid by check. */
export const NewVendorInput = createInputContext<NewVendorValues>()
