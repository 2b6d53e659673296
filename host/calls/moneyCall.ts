/** What the calls that move money have in common. */

import { confirmationLifetime } from '../../contract/confirmationLifetime.ts'
import { TRANS_STATE, TRANS_SUB_TYPE } from '../../contract/enumerations.ts'
import { handleOf } from '../../contract/phoneNumbers.ts'
import type { ErrorContext } from '../../contract/ValidatedError.ts'
import type { Caller, Host } from '../Host.ts'
import { limitPassedBy, type Movement } from '../money/limits.ts'
import { changeSides, hasFunds, moveMoney, primaryAccountOf, sidesOf } from '../money/movements.ts'
import { isVisible, shownBalances, shownTransaction } from '../records/clientRecords.ts'
import { hasProved, isProved, usersWithHandle } from '../records/findUsers.ts'
import type { Records } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import type { LiveEvent } from '../transport/LiveEvents.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'

export const ownAccount = ({ host, user }: SignedInCall, accountID: number) => {
  const account = host.records.accounts.get(accountID)
  return account?.userID === user.id ? account : refuse('userId')
}

/** The account in the request, or else the user's primary account. */
export const namedAccount = (call: SignedInCall) =>
  call.body.has('accountID')
    ? ownAccount(call, call.body.integer('accountID'))
    : primaryAccountOf(call.host.records, call.user.id)

/**
 * The other person, from the request's fields `toUserId` and `toUserHandle`, or `fromUserId` and `fromUserHandle`. The
 * id must belong to the handle: the user has seen only the handle, and the money must go there.
 */
export const otherPerson = ({ body, host, user }: SignedInCall, side: 'from' | 'to') => {
  const handle = handleOf(body.text(`${side}UserHandle`))
  const named = usersWithHandle(host.records, handle).filter((holder) => hasProved(holder, handle))
  if (named.some(({ id }) => id === user.id)) refuse(`${side}User${handle.includes('@') ? 'Email' : 'Phone'}`)
  const person = named.find(({ id }) => id === body.integer(`${side}UserId`))
  if (!person || person.isArchived) return refuse('userId')
  host.records.rememberHandle(user.id, handle)
  return person
}

/** One of the user's own transactions. Refuses one that the user must not see. */
export const ownTransaction = ({ records }: Host, userID: number, transID: number) => {
  const transaction = records.transactions.get(transID)
  return transaction?.userID === userID && isVisible(transaction) ? transaction : refuse('userId')
}

const settledKeys: Readonly<Record<number, string>> = {
  [TRANS_STATE.COMPLETE]: 'transactionAlreadyComplete',
  [TRANS_STATE.PENDING]: 'transactionAlreadyComplete',
  [TRANS_STATE.REJECTED]: 'transactionAlreadyRejected',
  [TRANS_STATE.CANCELED]: 'transactionAlreadyCanceled',
  [TRANS_STATE.CANCELED_FROM_INITIATED]: 'transactionAlreadyCanceled',
}

/** The request field with the transaction's id. */
type TransactionField = 'transactionId' | 'transId'

/** The transaction in the request. Refuses it if it is in none of these states. */
export const openTransaction = (
  call: SignedInCall,
  transTypeID: number,
  states: readonly number[],
  field: TransactionField = 'transactionId',
): StoredTransaction => {
  const transaction = ownTransaction(call.host, call.user.id, call.body.integer(field))
  if (transaction.transTypeID !== transTypeID) refuse('userId')
  if (states.includes(transaction.transStateID)) return transaction
  return refuse(settledKeys[transaction.transStateID] ?? 'userId')
}

/** The transaction in the request. Refuses it unless this user has started it and not confirmed it yet. */
export const initiatedTransaction = (call: SignedInCall, transTypeID: number, field?: TransactionField) => {
  const transaction = openTransaction(call, transTypeID, [TRANS_STATE.INITIATED], field)
  return transaction.startedBy === call.user.id ? transaction : refuse('userId')
}

/** The answer to a money call: the user's own side of the transaction, and the balances of its account. */
export const moneyAnswer = ({ host: { records } }: Caller, transaction: StoredTransaction) => ({
  transaction: shownTransaction(records, transaction),
  balances: shownBalances(records, transaction.accountID),
})

/** Ends an unconfirmed transaction. No money moves. Returns the user's own sides. */
const endInitiated = ({ host, user }: SignedInCall, transaction: StoredTransaction, transStateID: number) => {
  // The partner no longer has an order for it.
  const sides = changeSides(host.records, transaction, { transStateID, partnerTransactionStateID: null })
  const own = sides.filter(({ userID }) => userID === user.id)
  announce(host, own, 'TransactionStateUpdated')
  return own
}

/** For a final refusal by the company that should move the money: ends the transaction and refuses the call. */
export const refuseAndEnd = (
  call: SignedInCall,
  transaction: StoredTransaction,
  key: string,
  transStateID: number,
  context?: ErrorContext,
): never => {
  endInitiated(call, transaction, transStateID)
  return refuseAs([key], { context })
}

/** Cancels a transaction that the user has started and not confirmed. */
export const cancelInitiated = (...named: Parameters<typeof initiatedTransaction>) =>
  endInitiated(named[0], initiatedTransaction(...named), TRANS_STATE.CANCELED_FROM_INITIATED)

/**
 * Cancels a transaction that has waited too long for its confirmation, and returns the user's sides of it. Returns an
 * empty list if there is still time.
 */
export const endIfLate = (call: SignedInCall, transaction: StoredTransaction) =>
  Date.now() - transaction.createDate > confirmationLifetime
    ? endInitiated(call, transaction, TRANS_STATE.CANCELED)
    : []

/** Refuses a transaction that would take one of its users above a limit. */
export const requireWithinLimits = ({ host, user }: SignedInCall, ...sides: readonly Movement[]) => {
  for (const side of sides) {
    const refusal = limitPassedBy(host.records, side)
    if (refusal) refuse(side.userID === user.id ? refusal : 'RecipientAboveAggregateBalanceLimit')
  }
}

/**
 * Confirms a conversion or a transfer between the user's accounts, and sends a mail about it. If the confirmation is
 * too late, the transaction is cancelled instead.
 */
export const acceptInTime = (
  call: SignedInCall,
  transTypeID: number,
  mailAbout: (paid: StoredTransaction) => void,
) => {
  const transaction = initiatedTransaction(call, transTypeID)
  const { host } = call
  if (transaction.cents > 0) refuse('userId')
  const late = endIfLate(call, transaction)
  if (late.length > 0) return late
  if (!hasFunds(host.records, transaction)) refuse('fundsUnavailable')
  requireWithinLimits(call, ...sidesOf(host.records, transaction))
  askCardProcessor(call, transaction)
  const sides = moveMoney(host.records, transaction)
  announce(host, sides)
  mailAbout(transaction)
  return sides
}

const cardTransfers: readonly (number | null)[] = [
  TRANS_SUB_TYPE.DEBIT_CARD_TRANSFER,
  TRANS_SUB_TYPE.DEBIT_TO_DEBIT_TRANSFER,
]

/** The card processor must agree to transfers from and to debit cards. If it refuses, the transaction ends. */
export const askCardProcessor = (call: SignedInCall, transaction: StoredTransaction) => {
  const { cardProcessorError } = call.host.trouble
  if (!cardProcessorError || !cardTransfers.includes(transaction.transSubTypeID)) return
  refuseAndEnd(call, transaction, cardProcessorError, TRANS_STATE.CANCELED_FROM_INITIATED)
}

/** Only users with a verified e-mail address or phone number can move money. */
export const requireVerified = ({ user }: SignedInCall, key = 'userUnverified') => {
  const { email, phone } = user.profiles.local
  if (!isProved(email) && !isProved(phone)) refuse(key)
}

/** Transactions of one user, with the balances of their accounts. */
export const shownMoney = (records: Records, transactions: readonly StoredTransaction[]) => ({
  balances: [...new Set(transactions.map(({ accountID }) => accountID))].flatMap((accountID) =>
    shownBalances(records, accountID),
  ),
  transactions: transactions.map((transaction) => shownTransaction(records, transaction)),
})

/** Sends the transactions to the open pages of all their users. */
export const announce = (
  { live, records }: Host,
  transactions: readonly StoredTransaction[],
  event: LiveEvent = 'TransactionBalancesUpdated',
) => {
  for (const userID of new Set(transactions.map((transaction) => transaction.userID))) {
    const own = transactions.filter((transaction) => transaction.userID === userID)
    live.push(userID, event, shownMoney(records, own))
  }
}
