import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { LineRow } from '../../../ui/layout/LineRow'
import { totalOf } from './sums'

const { BILL_PAY, DEPOSIT, WITHDRAWAL } = TRANS_TYPE
const { COMPLETE, REJECTED } = TRANS_STATE

const textIdOf = ({ transStateID, transSubTypeID, transTypeID }: AccountTransaction): MessageId | null => {
  if (transTypeID === BILL_PAY && transStateID === COMPLETE) return 'Company_Posts_Later'
  if (transStateID !== REJECTED) return null
  if (transTypeID === DEPOSIT) return 'Money_Never_Arrived'
  if (transTypeID !== WITHDRAWAL) return null
  return transSubTypeID === TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT
    ? 'Money_Returned_At_Counter'
    : 'Money_Returned'
}

/** Says where the money is if the state alone would mislead: "Rejected" doesn't say that the money is back. */
export function OutcomeRow({ transaction }: { readonly transaction: AccountTransaction }) {
  const locale = useFormattingLocale()
  const textId = textIdOf(transaction)
  if (!textId) return null
  const total = formatMoney(locale, totalOf(transaction) / 100, transaction.currencyCode)
  return <LineRow left={<FormattedMessage id={textId} values={{ total }} />} />
}
