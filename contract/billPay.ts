/** What `requiredData` of a product asks for. */
export const BILLER_REQUIRED_DATA = { MOBILE: 1, BILL_REFERENCE: 2 } as const

/** What a Mexican company takes money for. */
export interface BillPayProduct {
  readonly productID: number
  /** The company; its logo goes by this id. */
  readonly serviceID: number
  readonly service: string
  readonly product: string
  /** In pesos: the price, or the least that can be paid where the user names the amount. */
  readonly amount: number
  readonly allowUserAmount: boolean
  readonly requiredData: number
  readonly extProductID: number
}

/** What a payment in Mexico was for, in its `partnerReference`: JSON whose quotation marks are `&quot;`. */
export interface PaidProduct extends Pick<BillPayProduct, 'productID' | 'requiredData' | 'serviceID'> {
  /** The number of the bill or phone. */
  readonly data: string
}

/** How a company in the United States gets its money. */
export const BILLER_TYPE = { ELECTRONIC: 1, BY_CHECK: 2 } as const

/** A company in the United States that the user has saved. */
export interface USVendor {
  /** Digits, also with zeros in front. */
  readonly billerID: string
  readonly billerName: string
  readonly billerType: number
  /** The user's number with the company. */
  readonly accountNo: string
  readonly state: string
  /** The company's logo goes by this id. */
  readonly serviceID?: number
  /** The company in the billers' directory. */
  readonly rppsBillerId?: string
}

/** The answer to "GET /server/billpay/v2/products". */
export interface BillPayCatalogue {
  readonly MXproducts?: readonly BillPayProduct[]
  readonly USProducts?: readonly USVendor[]
}

/** A company in the billers' directory, as a search finds it. */
export interface FoundBiller {
  readonly rpps_biller_id: string
  readonly biller_name: string
  readonly biller_address1: string
  readonly biller_address2: string
  readonly biller_city: string
  readonly biller_state: string
  readonly biller_zip: string
}
