import { TRANS_STATE } from '../../contract/enumerations.ts'
import type { Caller, Host } from '../Host.ts'
import { changeState } from '../money/movements.ts'
import type { Records } from '../records/Records.ts'
import { isVisible, shownBalances, shownTransaction } from '../records/shown.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'

/** What the calls that move money share. */

export const ownAccount = ({ host, user }: SignedInCall, accountID: number) => {
  const account = host.records.accounts.get(accountID)
  return account?.userID === user.id ? account : refuse('userId')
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

/** The named transaction, which the user has begun and not confirmed. */
export const initiatedTransaction = (call: SignedInCall, transTypeID: number) => {
  const transaction = ownTransaction(call.host, call.user.id, call.body.integer('transactionId'))
  if (transaction.transTypeID !== transTypeID || transaction.startedBy !== call.user.id) refuse('userId')
  const settledKey = settledKeys[transaction.transStateID]
  return settledKey ? refuse(settledKey) : transaction
}

/** The caller's own side, with the balances of its account. */
export const moneyAnswer = ({ host: { records } }: Caller, transaction: StoredTransaction) => ({
  transaction: shownTransaction(records, transaction),
  balances: shownBalances(records, transaction.accountID),
})

/** Calls off what the user has begun and not confirmed. */
export const cancelInitiated = (call: SignedInCall, transTypeID: number) => {
  const transaction = initiatedTransaction(call, transTypeID)
  const [own = transaction] = changeState(call.host.records, transaction, TRANS_STATE.CANCELED_FROM_INITIATED)
  announce(call.host, [own], 'TransactionStateUpdated')
  return moneyAnswer(call, own)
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
  event = 'TransactionBalancesUpdated',
) => {
  for (const userID of new Set(transactions.map((transaction) => transaction.userID))) {
    const own = transactions.filter((transaction) => transaction.userID === userID)
    live.push(userID, event, shownMoney(records, own))
  }
}
