import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

const { CANCELED_FROM_INITIATED, INITIATED } = TRANS_STATE

/** What somebody has begun and not confirmed is no news for the other side. */
export const isTransactionVisible = ({ amount, transStateID, transTypeID }: AccountTransaction) => {
  if (transStateID === CANCELED_FROM_INITIATED) return false
  if (transStateID !== INITIATED) return true
  return !(
    (transTypeID === TRANS_TYPE.TRANSFER && amount > 0) ||
    (transTypeID === TRANS_TYPE.MONEY_REQUEST && amount < 0)
  )
}
