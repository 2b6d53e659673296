import type { BillPayProduct, PaidProduct } from '../../../contract/billPay'
import type { AccountTransaction } from '../../../contract/records'
import { readPartnerText } from '../accounts/receipt/partnerTexts'
import { htmlEntityCodec } from '../partners/htmlEntityCodec'

/** Returns the bill or phone number of a payment in Mexico, and the product if it is still sold. */
export const paidMexicanBill = (
  { partnerReference }: Pick<AccountTransaction, 'partnerReference'>,
  products: readonly BillPayProduct[],
) => {
  const reference = htmlEntityCodec.decode(partnerReference ?? '')
  const { data, productID } = readPartnerText(reference, [
    'data',
    'productID',
  ] satisfies (keyof PaidProduct)[])
  return { data, product: products.find((one) => String(one.productID) === productID) }
}
