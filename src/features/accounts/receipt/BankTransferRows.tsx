import { TRANS_STATE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LabelWithDetail } from '../../../ui/controls/LabelWithDetail'
import { useLinkedAccount } from '../../banks/useLinkedAccount'
import { FactRow } from './factRows'

const payCard = 3

interface Props {
  readonly transaction: AccountTransaction
}

/** For money between the wallet and a bank: the bank account, and when the money arrives if it hasn't arrived yet. */
export const BankTransferRows = ({ transaction }: Props) => (
  <>
    <LinkedAccountRow transaction={transaction} />
    {(transaction.transStateID === TRANS_STATE.INITIATED ||
      transaction.transStateID === TRANS_STATE.PENDING) && (
      <FactRow label="Arrival" value={<FormattedMessage id="One_To_Three_Business_Days" />} />
    )}
  </>
)

/** The bank account or pay card that the money comes from or goes to. */
function LinkedAccountRow({ transaction }: Props) {
  const { account, isLoading } = useLinkedAccount(transaction)
  const isIn = transaction.amount > 0
  const payCardLabel = isIn ? 'From_Pay_Card' : 'To_Pay_Card'
  const bankLabel = isIn ? 'global.From bank account' : 'global.To bank account'
  if (isLoading) return <FactRow label={bankLabel} value={<FormattedMessage id="global.Loading..." />} />
  return (
    <FactRow
      label={account?.accountType === payCard ? payCardLabel : bankLabel}
      value={
        account ? (
          <LabelWithDetail label={account.customerName} detail={`# ${account.accountNumber}`} />
        ) : (
          <FormattedMessage id="global.Removed Account" />
        )
      }
    />
  )
}
