/** The values of a product's `requiredData`: the number that the user must enter. */
export const BILLER_REQUIRED_DATA = { MOBILE: 1, BILL_REFERENCE: 2 } as const

/** Something that users can pay for at a Mexican company, such as a phone top-up. */
export interface BillPayProduct {
  readonly productID: number
  /** The company's id, which also names its logo. */
  readonly serviceID: number
  readonly service: string
  readonly product: string
  /** In pesos. The price, or the minimum if `allowUserAmount` is set. */
  readonly amount: number
  readonly allowUserAmount: boolean
  readonly requiredData: number
  readonly extProductID: number
}

/**
 * What a payment in Mexico was for. The transaction's `partnerReference` holds this as JSON, with `&quot;` for each
 * quotation mark.
 */
export interface PaidProduct extends Pick<BillPayProduct, 'productID' | 'requiredData' | 'serviceID'> {
  /** The number of the bill or phone that was paid. */
  readonly data: string
}

/** How a company in the United States is paid. */
export const BILLER_TYPE = { ELECTRONIC: 1, BY_CHECK: 2 } as const

/** A company in the United States that the user has saved. */
export interface USVendor {
  /** Only digits. May start with zeros. */
  readonly billerID: string
  readonly billerName: string
  readonly billerType: number
  /** The user's customer number at the company. */
  readonly accountNo: string
  readonly state: string
  /** The id of the company's logo. */
  readonly serviceID?: number
  /** The company's id in the billers' directory. */
  readonly rppsBillerId?: string
}

/** The answer to "GET /server/billpay/v2/products". */
export interface BillPayCatalogue {
  readonly MXproducts?: readonly BillPayProduct[]
  readonly USProducts?: readonly USVendor[]
}

/** A search result from the billers' directory. */
export interface FoundBiller {
  readonly rpps_biller_id: string
  readonly biller_name: string
  readonly biller_address1: string
  readonly biller_address2: string
  readonly biller_city: string
  readonly biller_state: string
  readonly biller_zip: string
}
