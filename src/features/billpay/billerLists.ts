import type { BillPayCatalogue, BillPayProduct, USVendor } from '../../../contract/billPay'
import { TRANS_STATE, TRANS_TYPE } from '../../../contract/enumerations'
import type { AccountTransaction } from '../../../contract/records'
import { plainText } from '../../ui/forms/plainText'
import { paidMexicanBill } from './paidMexicanBill'

/** Some companies send numbers as text. This converts them. */
export const readCatalogue = ({ MXproducts = [], USProducts = [] }: BillPayCatalogue) => ({
  MXproducts: MXproducts.map(
    (product): BillPayProduct => ({
      ...product,
      amount: Number(product.amount),
      productID: Number(product.productID),
      requiredData: Number(product.requiredData),
    }),
  ),
  USProducts: USProducts.map((vendor): USVendor => ({ ...vendor, billerType: Number(vendor.billerType) })),
})

export interface MexicanCompany {
  readonly serviceID: number
  readonly service: string
  /** Says what the company sells. */
  readonly detail: string
}

const longestDetail = 32

const detailOf = ([first, second]: readonly BillPayProduct[], airtime: string) => {
  const names = [first, second].flatMap((product) => product?.product ?? []).join(', ')
  if (/recarga/i.test(names)) return airtime
  return names.length > longestDetail ? `${names.slice(0, longestDetail - 2)}...` : names
}

/**
 * All companies that can be paid in Mexico, sorted by name. `airtime` is the text for a company that sells phone
 * top-ups.
 */
export const mexicanCompanies = (
  products: readonly BillPayProduct[],
  airtime: string,
): readonly MexicanCompany[] => {
  const companies = new Map<number, BillPayProduct[]>()
  for (const product of products.toSorted((a, b) => a.amount - b.amount)) {
    const known = companies.get(product.serviceID)
    if (known) known.push(product)
    else companies.set(product.serviceID, [product])
  }
  const { compare } = new Intl.Collator()
  return [...companies]
    .map(([serviceID, sold]) => ({
      serviceID,
      service: sold[0]?.service ?? '',
      detail: detailOf(sold, airtime),
    }))
    .sort((a, b) => compare(a.service, b.service))
}

export interface PaidBill {
  readonly transID: number
  /** The number of the bill or phone. */
  readonly data: string
  /** Undefined if it is no longer sold. */
  readonly product: BillPayProduct | undefined
}

const mostPayments = 10

/** What the user has paid lately in Mexico, each product once. */
export const paidLately = (
  transactions: readonly AccountTransaction[],
  products: readonly BillPayProduct[],
): readonly PaidBill[] => {
  const known = new Set<number | undefined>()
  return transactions
    .filter(
      ({ currencyCode, transStateID, transTypeID }) =>
        transStateID === TRANS_STATE.COMPLETE &&
        transTypeID === TRANS_TYPE.BILL_PAY &&
        currencyCode === 'MXN',
    )
    .slice(0, mostPayments)
    .map((transaction) => ({ transID: transaction.transID, ...paidMexicanBill(transaction, products) }))
    .filter(({ product }) => {
      if (known.has(product?.extProductID)) return false
      known.add(product?.extProductID)
      return true
    })
}

export const byName = (vendors: readonly USVendor[]) => {
  const nameOf = ({ billerName }: USVendor) => billerName.toLowerCase()
  return vendors.toSorted((a, b) => (nameOf(a) < nameOf(b) ? -1 : Number(nameOf(a) > nameOf(b))))
}

export const isFound = (service: string, search: string) => plainText(service).includes(plainText(search))
