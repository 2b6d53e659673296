import { BILLER_REQUIRED_DATA } from '../../contract/billPay'
import type { AccountTransaction } from '../../contract/records'
import { FactRow } from '../accounts/receipt/partnerRows'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { LabelWithDetail } from '../ui/controls/LabelWithDetail'
import { useBillers } from './BillersProvider'
import { isUSBillPay } from './isUSBillPay'
import { paidMexicanBill } from './paidMexicanBill'

interface Props {
  readonly transaction: AccountTransaction
}

/** Whom the user has paid, and under which number they know the user. */
export function BillerRows({ transaction }: Props) {
  if (useBillers().state === 'loading') {
    return <FactRow label="global.Vendor" value={<FormattedMessage id="global.Loading..." />} />
  }
  const Rows = isUSBillPay(transaction) ? USBillerRows : MexicanBillerRows
  return <Rows transaction={transaction} />
}

/** Of one that is no longer saved the transaction still knows the name. */
function USBillerRows({ transaction }: Props) {
  const { vendors } = useBillers()
  const { description, partnerReference } = transaction
  const vendor = vendors.find(({ billerID }) => billerID === partnerReference)
  return (
    <>
      <FactRow label="global.Vendor" value={vendor?.billerName ?? (description || partnerReference)} />
      {vendor && <FactRow label="Account_Number" value={vendor.accountNo} />}
    </>
  )
}

function MexicanBillerRows({ transaction }: Props) {
  const { products } = useBillers()
  const { data, product } = paidMexicanBill(transaction, products)
  const isMobile = product?.requiredData === BILLER_REQUIRED_DATA.MOBILE
  return (
    <>
      <FactRow
        label="global.Vendor"
        value={
          <LabelWithDetail
            label={product?.service ?? <FormattedMessage id="Unknown_Service" />}
            detail={product?.product ?? <FormattedMessage id="Unknown_Product" />}
          />
        }
      />
      <FactRow label={isMobile ? 'global.Phone' : 'global.Bill Reference #'} value={data} />
    </>
  )
}
