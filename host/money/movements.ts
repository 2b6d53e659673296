import { SUB_ACCOUNT_TYPE, TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import type { Posting } from '../records/Ledger.ts'
import type { AccountRecord, Records } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'

/** A transaction and, if it is between two accounts, its twin in the other account. */
export const sidesOf = (records: Records, transaction: StoredTransaction) => {
  const twin = transaction.partnerTransactionID && records.transactions.get(transaction.partnerTransactionID)
  return twin ? [transaction, twin] : [transaction]
}

type Payment = Pick<StoredTransaction, 'accountID' | 'cents' | 'currencyCode'> &
  Partial<Pick<StoredTransaction, 'chargesCents' | 'transSubTypeID'>>

/** What the account itself gains or pays. This is 0 if the owner pays in cash at a counter. */
const ownCentsOf = ({ cents, chargesCents = 0, transSubTypeID }: Payment) =>
  transSubTypeID === TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT ? 0 : cents + chargesCents

/** The amount that the user has entered, all fees, and the total. The client shows the same sums. */
export const costOf = ({ cents, chargesCents, currencyCode, feeCents }: StoredTransaction) => {
  const fee = -feeCents - chargesCents
  // The fee for incoming money is paid separately, so it is not in `cents`.
  const amount = cents < 0 ? -cents + feeCents : cents
  const money = (sum: number) => ({ cents: sum, currencyCode })
  return { amount: money(amount), fee: money(fee), total: money(amount + fee) }
}

/**
 * The entries for one side of a transaction. The money comes from outside or goes there. If there is a twin, its
 * entries balance those for outside.
 */
const postingsOf = (side: StoredTransaction): Posting[] => {
  const { accountID, currencyCode, feeCents, partnerReference, partnerResponseCodeID } = side
  const cents = ownCentsOf(side)
  if (side.transTypeID !== TRANS_TYPE.CURRENCY_CONVERSION) {
    return [
      { holder: accountID, currencyCode, cents },
      { holder: 'fees', currencyCode, cents: -feeCents },
      { holder: 'outside', currencyCode, cents: feeCents - cents },
    ]
  }
  const converted = Math.round(Number(partnerResponseCodeID) * 100)
  const otherCurrency = partnerReference ?? ''
  return [
    { holder: accountID, currencyCode, cents },
    { holder: 'exchange', currencyCode, cents: -cents },
    { holder: accountID, currencyCode: otherCurrency, cents: converted },
    { holder: 'exchange', currencyCode: otherCurrency, cents: -converted },
  ]
}

/** The entries on the transaction's own account: usually one, or one for each currency of a conversion. */
export const ownPostingsOf = (transaction: StoredTransaction) =>
  postingsOf(transaction).filter(({ cents, holder }) => cents !== 0 && holder === transaction.accountID)

/** Moves the money. If a partner still has to act, pass `PENDING` as the new state. */
export const moveMoney = (
  records: Records,
  transaction: StoredTransaction,
  transStateID: number = TRANS_STATE.COMPLETE,
  at = Date.now(),
) => {
  records.ledger.post(sidesOf(records, transaction).flatMap(postingsOf))
  return changeSides(records, transaction, { transStateID, movedDate: at }, at)
}

/** Returns money that has left the account but was not accepted, with its fee. */
export const takeBack = (records: Records, transaction: StoredTransaction, transStateID: number) => {
  const postings = sidesOf(records, transaction).flatMap(postingsOf)
  records.ledger.post(postings.map((posting) => ({ ...posting, cents: -posting.cents })))
  return changeState(records, transaction, transStateID)
}

/** Changes both sides of a transaction. No money moves. */
export const changeSides = (
  records: Records,
  transaction: StoredTransaction,
  changes: Partial<StoredTransaction>,
  at = Date.now(),
) => sidesOf(records, transaction).map(({ transID }) => records.transactions.change(transID, changes, at))

export const changeState = (
  records: Records,
  transaction: StoredTransaction,
  transStateID: number,
  at?: number,
) => changeSides(records, transaction, { transStateID }, at)

export const hasFunds = (records: Records, payment: Payment) =>
  records.ledger.centsOf(payment.accountID, payment.currencyCode) + ownCentsOf(payment) >= 0

interface Transfer {
  readonly from: AccountRecord
  readonly to: AccountRecord
  readonly cents: number
  readonly currencyCode: string
  readonly description?: string
  readonly transSubTypeID?: number | null
}

/** Both sides of a payment from one user to another: first the side that pays, then the side that receives. */
export const sidesBetween = (
  { cents, currencyCode, description = '', from, to, transSubTypeID = null }: Transfer,
  transTypeID: number,
) => {
  const sideOf = (own: AccountRecord, other: AccountRecord, signed: number) => ({
    accountID: own.accountID,
    userID: own.userID,
    counterpartyID: other.userID,
    partnerReference: String(other.userID),
    cents: signed,
    currencyCode,
    description,
    transSubTypeID,
    transTypeID,
  })
  return [sideOf(from, to, -cents), sideOf(to, from, cents)] as const
}

/** Starts sending money to another user, without a confirmation yet. Returns the sender's side. */
export const startTransfer = (records: Records, transfer: Transfer, at = Date.now()) =>
  records.transactions.addTwins(...sidesBetween(transfer, TRANS_TYPE.TRANSFER), at)[0]

/** Starts a request for money from another user, without a confirmation yet. Returns the side of the user who asks. */
export const startRequest = (records: Records, transfer: Transfer, at = Date.now()) => {
  const [paid, received] = sidesBetween(transfer, TRANS_TYPE.MONEY_REQUEST)
  return records.transactions.addTwins(received, paid, at)[0]
}

/** Starts a transfer between two accounts of the same user, without a confirmation yet. Returns both sides. */
export const startAccountTransfer = (
  records: Records,
  { cents, currencyCode, from, to }: Pick<Transfer, 'from' | 'to' | 'cents' | 'currencyCode'>,
  at = Date.now(),
) => {
  const hasCard = [from, to].some(({ accountTypeID }) => accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD)
  const sideOf = (own: AccountRecord, other: AccountRecord, signed: number) => ({
    accountID: own.accountID,
    userID: own.userID,
    partnerReference: String(other.accountID),
    cents: signed,
    currencyCode,
    transSubTypeID: hasCard ? TRANS_SUB_TYPE.DEBIT_CARD_TRANSFER : null,
    transTypeID: TRANS_TYPE.ACCOUNT_TRANSFER,
  })
  return records.transactions.addTwins(sideOf(from, to, -cents), sideOf(to, from, cents), at)
}

export const accountOfType = (records: Records, userID: number, accountTypeID: number) =>
  records.accountsOf(userID).find((account) => account.accountTypeID === accountTypeID)

export const primaryAccountOf = (records: Records, userID: number) => {
  const account = accountOfType(records, userID, SUB_ACCOUNT_TYPE.PRIMARY) ?? records.accountsOf(userID)[0]
  if (!account) throw new Error(`User ${userID} has no account.`)
  return account
}
