import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

const { CANCELED_FROM_INITIATED, INITIATED } = TRANS_STATE

/** A transaction that the other person has started but not confirmed isn't shown. */
export const isTransactionVisible = ({ amount, transStateID, transTypeID }: AccountTransaction) => {
  if (transStateID === CANCELED_FROM_INITIATED) return false
  if (transStateID !== INITIATED) return true
  return !(
    (transTypeID === TRANS_TYPE.TRANSFER && amount > 0) ||
    (transTypeID === TRANS_TYPE.MONEY_REQUEST && amount < 0)
  )
}
