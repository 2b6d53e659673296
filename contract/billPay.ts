/** What `requiredData` of a product asks for. */
export const BILLER_REQUIRED_DATA = { MOBILE: 1, BILL_REFERENCE: 2 } as const

/** What a Mexican company takes money for. */
export interface BillPayProduct {
  readonly productID: number
  readonly service: string
  readonly product: string
  readonly requiredData: number
}

/** A company in the United States that the user has saved. */
export interface USVendor {
  /** Digits, also with zeros in front. */
  readonly billerID: string
  readonly billerName: string
  readonly accountNo: string
}

/** The answer to "GET /server/billpay/v2/products". */
export interface BillPayCatalogue {
  readonly MXproducts?: readonly BillPayProduct[]
  readonly USProducts?: readonly USVendor[]
}
