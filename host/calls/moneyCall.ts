/** What the calls that move money have in common. */

import { confirmationLifetime } from '../../contract/confirmationLifetime.ts'
import { TRANS_STATE, TRANS_SUB_TYPE } from '../../contract/enumerations.ts'
import { handleOf } from '../../contract/phoneNumbers.ts'
import type { ErrorContext } from '../../contract/ValidatedError.ts'
import type { Caller, Host } from '../Host.ts'
import { limitPassedBy, type Movement } from '../money/limits.ts'
import { changeSides, hasFunds, moveMoney, primaryAccountOf, sidesOf } from '../money/movements.ts'
import { hasProved, isProved, usersWithHandle } from '../records/findUsers.ts'
import type { Records } from '../records/Records.ts'
import { isVisible, shownBalances, shownTransaction } from '../records/shown.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import type { LiveEvent } from '../transport/LiveEvents.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'

export const ownAccount = ({ host, user }: SignedInCall, accountID: number) => {
  const account = host.records.accounts.get(accountID)
  return account?.userID === user.id ? account : refuse('userId')
}

/** The account that the call names; without one the primary account. */
export const namedAccount = (call: SignedInCall) =>
  call.body.has('accountID')
    ? ownAccount(call, call.body.integer('accountID'))
    : primaryAccountOf(call.host.records, call.user.id)

/**
 * Who sends the money or gets it, as the request's fields "toUserId" and "toUserHandle" tell, or those with "from". The id
 * must be of someone whom the handle names, so that money goes only where the user has seen it go.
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

/** A transaction that the user may see. */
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

/** The field that names the transaction. */
type TransactionField = 'transactionId' | 'transId'

/** The named transaction, while it waits in one of these states. */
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

/** The named transaction, which the user has begun and not confirmed. */
export const initiatedTransaction = (call: SignedInCall, transTypeID: number, field?: TransactionField) => {
  const transaction = openTransaction(call, transTypeID, [TRANS_STATE.INITIATED], field)
  return transaction.startedBy === call.user.id ? transaction : refuse('userId')
}

/** The caller's own side, with the balances of its account. */
export const moneyAnswer = ({ host: { records } }: Caller, transaction: StoredTransaction) => ({
  transaction: shownTransaction(records, transaction),
  balances: shownBalances(records, transaction.accountID),
})

/** Ends what the user has begun, without moving money. Gives the user's own sides. */
const endInitiated = ({ host, user }: SignedInCall, transaction: StoredTransaction, transStateID: number) => {
  // A partner that was asked for it knows it no longer.
  const sides = changeSides(host.records, transaction, { transStateID, partnerTransactionStateID: null })
  const own = sides.filter(({ userID }) => userID === user.id)
  announce(host, own, 'TransactionStateUpdated')
  return own
}

/** Whoever should move the money has refused for good. */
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

/** Calls off what the user has begun and not confirmed. */
export const cancelInitiated = (...named: Parameters<typeof initiatedTransaction>) =>
  endInitiated(named[0], initiatedTransaction(...named), TRANS_STATE.CANCELED_FROM_INITIATED)

/** Ends what has waited too long for its confirmation; gives nothing while there is time. */
export const endIfLate = (call: SignedInCall, transaction: StoredTransaction) =>
  Date.now() - transaction.createDate > confirmationLifetime
    ? endInitiated(call, transaction, TRANS_STATE.CANCELED)
    : []

/** Refuses money that would take its user, or the other one, beyond what they may move. */
export const requireWithinLimits = ({ host, user }: SignedInCall, ...sides: readonly Movement[]) => {
  for (const side of sides) {
    const refusal = limitPassedBy(host.records, side)
    if (refusal) refuse(side.userID === user.id ? refusal : 'RecipientAboveAggregateBalanceLimit')
  }
}

/**
 * Moves the user's money between the own accounts or currencies, and tells of it by mail. A late confirmation cancels that
 * instead.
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

/** Whoever processes the cards must agree to what moves their money. A failure there ends the transaction. */
export const askCardProcessor = (call: SignedInCall, transaction: StoredTransaction) => {
  const { cardProcessorError } = call.host.trouble
  if (!cardProcessorError || !cardTransfers.includes(transaction.transSubTypeID)) return
  refuseAndEnd(call, transaction, cardProcessorError, TRANS_STATE.CANCELED_FROM_INITIATED)
}

/** Money moves only for people whom we can reach. */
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

/** Tells every user concerned. */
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
