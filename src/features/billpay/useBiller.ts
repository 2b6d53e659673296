import { BILLER_REQUIRED_DATA } from '../../../contract/billPay'
import type { MessageId } from '../../../contract/MessageId'
import type { AccountTransaction } from '../../../contract/records'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { useBillers } from './BillersProvider'
import { isUSBillPay } from './isUSBillPay'
import { paidMexicanBill } from './paidMexicanBill'

interface Biller {
  readonly name: string
  /** The product that the payment is for. */
  readonly detail?: string
  readonly serviceID?: number | undefined
  /** The account, bill or phone number that the payment is for. */
  readonly number?: string | undefined
  readonly numberLabel: MessageId
}

/** The company that the transaction pays. */
export const useBiller = (transaction: AccountTransaction): Biller => {
  const { products, state, vendors } = useBillers()
  const formatMessage = useFormatMessage()
  if (state === 'loading') {
    return { name: formatMessage('global.Loading...'), numberLabel: 'Account_Number' }
  }
  if (isUSBillPay(transaction)) {
    const { description, partnerReference } = transaction
    const vendor = vendors.find(({ billerID }) => billerID === partnerReference)
    return {
      // A deleted biller's name is still stored in the transaction.
      name: vendor?.billerName ?? (description || (partnerReference ?? '')),
      serviceID: vendor?.serviceID,
      number: vendor?.accountNo,
      numberLabel: 'Account_Number',
    }
  }
  const { data, product } = paidMexicanBill(transaction, products)
  const isMobile = product?.requiredData === BILLER_REQUIRED_DATA.MOBILE
  return {
    name: product?.service ?? formatMessage('Unknown_Service'),
    detail: product?.product ?? formatMessage('Unknown_Product'),
    serviceID: product?.serviceID,
    number: data,
    numberLabel: isMobile ? 'global.Phone' : 'global.Bill Reference #',
  }
}
