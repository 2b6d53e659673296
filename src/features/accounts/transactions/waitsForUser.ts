import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import type { AccountTransaction } from '../../../../contract/records'
import { personOf } from './personOf'
import { waitsAtCounter } from './waitsAtCounter'

const { ADJUSTMENT, CARD, DEPOSIT, MONEY_REQUEST, WITHDRAWAL } = TRANS_TYPE

/** Says what the user still has to do before money moves. Null for transactions that are done or in progress. */
export const waitsForUser = (transaction: AccountTransaction): MessageId | null => {
  const { amount, transactionLocation, transStateID, transSubTypeID, transTypeID } = transaction
  if (transStateID === TRANS_STATE.INITIATED) {
    if (waitsAtCounter(transaction)) return 'Pay_At_Western_Union_Until'
    // These are not started by the user.
    const isOthers = transTypeID === CARD || transTypeID === ADJUSTMENT
    return isOthers || transSubTypeID === TRANS_SUB_TYPE.DIRECT_DEPOSIT ? null : 'Not_Confirmed_Yet'
  }
  if (transStateID !== TRANS_STATE.PENDING) return null
  if (transTypeID === MONEY_REQUEST && amount < 0) {
    return personOf(transaction) ? 'Asks_You_To_Pay' : 'Waits_For_Your_Answer'
  }
  if (transactionLocation && transTypeID === DEPOSIT) return 'Hand_In_Cash_At_Counter'
  return transactionLocation && transTypeID === WITHDRAWAL ? 'Pick_Up_Cash_At_Counter' : null
}
