import { BILLER_REQUIRED_DATA, type BillPayCatalogue } from '../../contract/billPay'
import type { AccountTransaction } from '../../contract/records'
import { FactRow } from '../accounts/receipt/partnerRows'
import { readPartnerText } from '../accounts/receipt/partnerTexts'
import { useHostAnswer } from '../app/contexts/useHostAnswer'
import { FormattedMessage } from '../locale/messages/FormattedMessage'
import { htmlEntityCodec } from '../partners/htmlEntityCodec'
import { LabelWithDetail } from '../ui/controls/LabelWithDetail'
import { isUSBillPay } from './isUSBillPay'

interface Props {
  readonly transaction: AccountTransaction
}

interface CatalogueProps extends Props {
  readonly catalogue: BillPayCatalogue
}

/** Whom the user has paid, and under which number they know the user. */
export function BillerRows({ transaction }: Props) {
  const answer = useHostAnswer<BillPayCatalogue>('/server/billpay/v2/products')
  if (!answer) return <FactRow label="global.Vendor" value={<FormattedMessage id="global.Loading..." />} />
  const catalogue = answer.kind === 'done' ? answer.value : {}
  const Rows = isUSBillPay(transaction) ? USBillerRows : MexicanBillerRows
  return <Rows catalogue={catalogue} transaction={transaction} />
}

/** One that is no longer saved is known by its number alone. */
function USBillerRows({ catalogue, transaction }: CatalogueProps) {
  const { partnerReference } = transaction
  const vendor = catalogue.USProducts?.find(({ billerID }) => billerID === partnerReference)
  return (
    <>
      <FactRow label="global.Vendor" value={vendor?.billerName ?? partnerReference} />
      {vendor && <FactRow label="Account_Number" value={vendor.accountNo} />}
    </>
  )
}

function MexicanBillerRows({ catalogue, transaction }: CatalogueProps) {
  const reference = htmlEntityCodec.decode(transaction.partnerReference ?? '')
  const { data, productID } = readPartnerText(reference, ['data', 'productID'])
  const product = catalogue.MXproducts?.find((one) => String(one.productID) === productID)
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
