import { TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'

const { COMPLETE, INITIATED, PENDING } = TRANS_STATE
const living: readonly number[] = [COMPLETE, INITIATED, PENDING]

/** Whether money has moved or still may. */
export const isAlive = ({ transStateID }: Pick<AccountTransaction, 'transStateID'>) =>
  living.includes(transStateID)

/** What a list shows as the amount: money out without its fee, a conversion in the currency of its other side. */
export const shownMoney = (transaction: AccountTransaction) => {
  const { amount, currencyCode, fee, partnerReference, partnerResponseCodeID, ratio } = transaction
  if (transaction.transTypeID === TRANS_TYPE.CURRENCY_CONVERSION) {
    const converted = Number(partnerResponseCodeID) || Math.abs(amount) * (ratio ?? 0)
    return { amount: converted, currencyCode: partnerReference || currencyCode }
  }
  return { amount: includesFee(transaction) && fee < 0 ? amount - fee : amount, currencyCode }
}

/** Money out is booked together with its fee. */
export const includesFee = (transaction: AccountTransaction) =>
  transaction.amount < 0 && !isCardApplicationFee(transaction)

/** Its amount is the fee itself. */
export const isCardApplicationFee = ({ transSubTypeID }: Pick<AccountTransaction, 'transSubTypeID'>) =>
  transSubTypeID === TRANS_SUB_TYPE.DEBIT_CARD_APPLICATION_FEE
