import { OpeningRows } from '../accounts/receipt/factRows'
import { TransactionAvatar } from '../accounts/transactions/TransactionAvatar'
import { OrderFrame, type OrderRowsProps } from '../money/flow/OrderFrame'
import { BillerPicture } from './BillerPicture'
import { BillPaymentRows } from './BillPaymentRows'
import { useBiller } from './useBiller'

const BillPaymentReceiptRows = (props: OrderRowsProps) => (
  <>
    <OpeningRows {...props} />
    <BillPaymentRows {...props} />
  </>
)

const BillerFace = ({ transaction }: Pick<OrderRowsProps, 'transaction'>) => {
  const { name, serviceID } = useBiller(transaction)
  return serviceID === undefined ? (
    <TransactionAvatar transaction={transaction} />
  ) : (
    <BillerPicture name={name} serviceID={serviceID} />
  )
}

export const BillPaymentOrderStep = () => (
  <OrderFrame name="wallet.pay-bills" Picture={BillerFace} Rows={BillPaymentReceiptRows} />
)
