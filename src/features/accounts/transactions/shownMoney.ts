import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE
const living: readonly number[] = [COMPLETE, INITIATED, PENDING]

/** Whether money has moved or may still move. */
export const isAlive = ({ transStateID }: Pick<AccountTransaction, 'transStateID'>) =>
  living.includes(transStateID)

/** The amount in lists: outgoing money without its fee, and a conversion in the currency of its other side. */
export const shownMoney = (transaction: AccountTransaction) => {
  const { amount, currencyCode, fee, partnerReference, partnerResponseCodeID, ratio } = transaction
  if (transaction.transTypeID === TRANS_TYPE.CURRENCY_CONVERSION) {
    const converted = Number(partnerResponseCodeID) || Math.abs(amount) * (ratio ?? 0)
    return { amount: converted, currencyCode: partnerReference || currencyCode }
  }
  return { amount: includesFee(transaction) && fee < 0 ? amount - fee : amount, currencyCode }
}

/** The amount of outgoing money includes the fee. */
export const includesFee = (transaction: AccountTransaction) =>
  transaction.amount < 0 && !isCardApplicationFee(transaction)

/** The amount of such a transaction is the fee itself. */
export const isCardApplicationFee = ({ transSubTypeID }: Pick<AccountTransaction, 'transSubTypeID'>) =>
  transSubTypeID === TRANS_SUB_TYPE.DEBIT_CARD_APPLICATION_FEE
