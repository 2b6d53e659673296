import { CONTINUE_CASH_OUT_DESCRIPTION, TRANS_STATE, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

type Payment = Pick<AccountTransaction, 'description' | 'transStateID' | 'transSubTypeID'>

/** Whether the user still has to pay in cash, at a counter of Western Union. */
export const isPayableAtCounter = ({ transStateID, transSubTypeID }: Omit<Payment, 'description'>) =>
  transStateID === TRANS_STATE.INITIATED && transSubTypeID === TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT

/** The same after the user has confirmed the payment: the counter expects the cash. */
export const waitsAtCounter = (transaction: Payment) =>
  isPayableAtCounter(transaction) && transaction.description === CONTINUE_CASH_OUT_DESCRIPTION

/** The user can pay at the counter for 24 hours. */
export const counterDeadline = ({ createDate }: Pick<AccountTransaction, 'createDate'>) =>
  new Date(createDate + 24 * 60 * 60_000)
