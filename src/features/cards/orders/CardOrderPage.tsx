import { TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { FactRow, OpeningRows } from '../../accounts/receipt/factRows'
import { AmountRow } from '../../accounts/receipt/moneyRows'
import { MoneyFlow } from '../../money/flow/MoneyFlow'
import { OrderFrame, type OrderRowsProps } from '../../money/flow/OrderFrame'
import { DebitCardDisclaimer } from '../DebitCardDisclaimer'
import { cardOrders } from './cardOrderPages'

/**
 * Labels for the card processor's description. For other events the description says nothing new, so it is left out.
 */
const descriptionLabels: Readonly<Record<number, MessageId>> = {
  [TRANS_SUB_TYPE.DEBIT_CARD_DEPOSIT]: 'Deposit_Method',
  [TRANS_SUB_TYPE.DEBIT_CARD_PURCHASE]: 'Merchant',
}

function CardReceiptRows({ transaction, user }: OrderRowsProps) {
  const descriptionLabel = descriptionLabels[transaction.transSubTypeID ?? 0]
  return (
    <>
      <OpeningRows transaction={transaction} user={user} />
      <AmountRow transaction={transaction} />
      {descriptionLabel && <FactRow label={descriptionLabel} value={transaction.description} />}
      <DebitCardDisclaimer />
    </>
  )
}

const CardOrderStep = () => <OrderFrame name="wallet.debit-card" Rows={CardReceiptRows} />

const steps = cardOrders.map(({ route }) => ({ route, Step: CardOrderStep }))

export default withPageDefaults({ containerWrap: false })(() => <MoneyFlow steps={steps} />)
