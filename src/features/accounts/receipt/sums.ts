import { PARTNER_TYPE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { AccountTransaction } from '../../../../contract/records'
import { includesFee } from '../transactions/shownMoney'
import { partnerResponseOf } from './partnerTexts'

// What a receipt says of a transaction's money. All figures are whole hundredths, without a sign.

const hundredthsOf = (units: number) => Math.round(Math.abs(units) * 100)

export const feeOf = ({ fee }: AccountTransaction) => hundredthsOf(fee)

const isWesternUnion = ({ partnerTypeID }: AccountTransaction) =>
  partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN

/** Money that comes in is booked without its fee; only Western Union takes it out of a deposit. */
const isFeeOutside = (transaction: AccountTransaction) =>
  transaction.amount >= 0 && !(isWesternUnion(transaction) && transaction.transTypeID === TRANS_TYPE.DEPOSIT)

/** A partner's figure; what isn't one counts as nothing. */
export const wholeNumber = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0)

/** What Western Union takes for itself from a withdrawal. */
export const getPartnerCharges = (transaction: AccountTransaction) => {
  if (transaction.transTypeID !== TRANS_TYPE.WITHDRAWAL) return 0
  const { charges, messageCharge } = partnerResponseOf(transaction)
  return wholeNumber(charges) + wholeNumber(messageCharge)
}

/** What Western Union gets in all, charges included; NaN when its answer can't be read. */
export const grossTotalOf = (transaction: AccountTransaction) => {
  const { grossTotalAmount } = partnerResponseOf(transaction)
  return /^\d+$/.test(grossTotalAmount) ? Number(grossTotalAmount) : Number.NaN
}

/** Our fee and the partner's charges together. */
export const getTotalFee = (transaction: AccountTransaction) =>
  feeOf(transaction) + getPartnerCharges(transaction)

/** The amount as the user named it. */
export const amountOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) - (includesFee(transaction) ? feeOf(transaction) : 0)

/** What is left for its purpose: to be paid out, or to arrive in the wallet. */
export const netOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) - (isFeeOutside(transaction) ? 0 : feeOf(transaction))

/** What it comes to with everybody's fees. */
export const totalOf = (transaction: AccountTransaction) =>
  hundredthsOf(transaction.amount) +
  (isFeeOutside(transaction) ? feeOf(transaction) : 0) +
  (isWesternUnion(transaction) ? getPartnerCharges(transaction) : 0)
