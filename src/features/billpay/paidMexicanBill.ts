import type { BillPayProduct, PaidProduct } from '../../../contract/billPay'
import type { AccountTransaction } from '../../../contract/records'
import { readPartnerText } from '../accounts/receipt/partnerTexts'
import { htmlEntityCodec } from '../partners/htmlEntityCodec'

/** What a payment in Mexico was for, if that is still sold, and under which bill or phone number. */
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
