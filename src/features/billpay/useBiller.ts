import { BILLER_REQUIRED_DATA } from '../../../contract/billPay'
import type { MessageId } from '../../../contract/MessageId'
import type { AccountTransaction } from '../../../contract/records'
import { useFormatMessage } from '../../locale/messages/MessagesContext'
import { useBillers } from './BillersProvider'
import { isUSBillPay } from './isUSBillPay'
import { paidMexicanBill } from './paidMexicanBill'

interface Biller {
  readonly name: string
  /** What the money is for. */
  readonly detail?: string
  readonly serviceID?: number | undefined
  /** Under which number they know the user. */
  readonly number?: string | undefined
  readonly numberLabel: MessageId
}

/** Whom the user pays, or has paid. */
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
      // Of one that is no longer saved the transaction still knows the name.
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
