import { PARTNER_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { includesFee } from '../transactions/shownMoney'
import { partnerResponseOf } from './partnerTexts'

// The sums on a receipt. All of them are whole hundredths, without a sign.

const hundredthsOf = (units: number) => Math.round(Math.abs(units) * 100)

export const feeOf = ({ fee }: AccountTransaction) => hundredthsOf(fee)

const isWesternUnion = ({ partnerTypeID }: AccountTransaction) =>
  partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN

/** The amount of incoming money doesn't include the fee. Only for Western Union, the fee is taken out of a deposit. */
const isFeeOutside = (transaction: AccountTransaction) =>
  transaction.amount >= 0 && !(isWesternUnion(transaction) && transaction.transTypeID === TRANS_TYPE.DEPOSIT)

/** Reads a number from a partner. Anything else counts as 0. */
export const wholeNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0)

/** Western Union's own charges for a withdrawal. */
export const getPartnerCharges = (transaction: AccountTransaction) => {
  if (transaction.transTypeID !== TRANS_TYPE.WITHDRAWAL) return 0
  const { charges, messageCharge } = partnerResponseOf(transaction)
  return wholeNumber(charges) + wholeNumber(messageCharge)
}

/** The total that Western Union gets, including its charges. NaN if its answer can't be read. */
export const grossTotalOf = (transaction: AccountTransaction) => {
  const { grossTotalAmount } = partnerResponseOf(transaction)
  return /^\d+$/.test(grossTotalAmount) ? Number(grossTotalAmount) : Number.NaN
}

/** Our fee and the partner's charges together. */
export const getTotalFee = (transaction: AccountTransaction) =>
  feeOf(transaction) + getPartnerCharges(transaction)

/** The amount that the user has entered. */
export const amountOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) - (includesFee(transaction) ? feeOf(transaction) : 0)

/** The amount that is paid out, or that arrives in the wallet. */
export const netOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) - (isFeeOutside(transaction) ? 0 : feeOf(transaction))

/** The total with all fees. */
export const totalOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) +
  (isFeeOutside(transaction) ? feeOf(transaction) : 0) +
  (isWesternUnion(transaction) ? getPartnerCharges(transaction) : 0)
