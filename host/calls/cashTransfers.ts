import {
  PARTNER_TYPE,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import type { Host } from '../Host.ts'
import { linkedAccountOf } from '../money/linkedAccounts.ts'
import { changeState, hasFunds, moveMoney, takeBack } from '../money/movements.ts'
import { payOutClosedAccount } from '../money/payOutClosedAccount.ts'
import { alertTo } from '../outbox/Outbox.ts'
import type { StoredTransaction, TransactionDraft } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'
import { announce, moneyAnswer, ownAccount, requireVerified, requireWithinLimits } from './moneyCall.ts'

/** What all deposits and withdrawals share, by a bank or at a partner's counter. */

const { COMPLETE, PENDING, REJECTED } = TRANS_STATE

/** Begins a deposit or withdrawal that waits for its user's confirmation. */
export const startCashTransfer = (
  call: SignedInCall,
  order: Omit<TransactionDraft, 'accountID' | 'userID'>,
) => {
  const { body, host, user } = call
  const { accountID, accountTypeID } = ownAccount(call, body.integer('accountID'))
  requireVerified(call)
  if (accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD) refuse('invalidAccountType')
  if (body.text('currencyCode') !== order.currencyCode) refuse('invalidCurrency')
  const draft = { ...order, accountID, userID: user.id }
  if (draft.cents < 0 && !hasFunds(host.records, draft)) refuse('fundsUnavailable')
  requireWithinLimits(call, draft)
  return moneyAnswer(call, host.records.transactions.add(draft, Date.now()))
}

export const isByBank = ({ transSubTypeID }: StoredTransaction) => transSubTypeID === TRANS_SUB_TYPE.ACH

/** What the owner is written on the way, by a bank and at a counter. */
const mails = {
  depositSent: ['Deposit_Bank_Pending', 'Deposit_Cash_Pending'],
  depositComplete: ['Deposit_Complete', 'Deposit_Complete'],
  withdrawalSent: ['Withdrawal_Bank_Pending', 'BTS_Withdrawal_Ready'],
  withdrawalComplete: ['Withdrawal_Bank_Confirmed', 'BTS_Withdrawal_Retrieved'],
} as const

/** Where the cash changes hands, and under which number. */
const counterOf = ({ inpamexNoRemittance, partnerResponseMessage, ...transaction }: StoredTransaction) => {
  if (transaction.partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN) {
    return { partnerName: 'Western Union', reference: JSON.parse(partnerResponseMessage ?? '{}').mtcn ?? '' }
  }
  const { addressFull, name } = transaction.transactionLocation ?? {}
  return { partnerName: `${name}, ${addressFull}`, reference: inpamexNoRemittance ?? '' }
}

const mailAbout = ({ outbox, records }: Host, transaction: StoredTransaction, mail: keyof typeof mails) => {
  const { cents, currencyCode, feeCents, userID } = transaction
  const user = records.users.get(userID)
  if (!user) return
  alertTo(outbox, user, transaction.transTypeID, mails[mail][isByBank(transaction) ? 0 : 1], {
    amount: { cents: cents < 0 ? cents - feeCents : cents, currencyCode },
    bankAccountName: linkedAccountOf(user, transaction)?.customerName ?? '',
    ...counterOf(transaction),
  })
}

const finish = (host: Host, sides: readonly StoredTransaction[], mail?: keyof typeof mails) => {
  announce(host, sides)
  const [transaction] = sides
  if (transaction && mail) mailAbout(host, transaction, mail)
  return sides
}

/** The bank is asked for the money, or the counter expects it; none is here yet. */
export const sendDeposit = (host: Host, deposit: StoredTransaction) =>
  finish(host, changeState(host.records, deposit, PENDING), 'depositSent')

/** The money leaves for the bank or the counter. */
export const sendWithdrawal = (host: Host, withdrawal: StoredTransaction) =>
  finish(host, moveMoney(host.records, withdrawal, PENDING), 'withdrawalSent')

/** Whoever holds the money has handed it over. */
const settle = (host: Host, transfer: StoredTransaction) =>
  transfer.transTypeID === TRANS_TYPE.DEPOSIT
    ? finish(host, moveMoney(host.records, transfer, COMPLETE), 'depositComplete')
    : finish(host, changeState(host.records, transfer, COMPLETE), 'withdrawalComplete')

/** Nothing comes of it: no money arrives, and what has left returns with its fee. */
const sendBack = (host: Host, transfer: StoredTransaction) =>
  finish(
    host,
    transfer.transTypeID === TRANS_TYPE.DEPOSIT
      ? changeState(host.records, transfer, REJECTED)
      : takeBack(host.records, transfer, REJECTED),
  )

/** What is on its way between the user and banks or counters. */
export const transfersOnTheirWay = ({ records }: Host, userID: number) =>
  records.transactionsOf(userID).filter(({ transStateID }) => transStateID === PENDING)

export const endCashTransfer = (host: Host, transfer: StoredTransaction, isSentBack: boolean) => {
  const sides = (isSentBack ? sendBack : settle)(host, transfer)
  payOutClosedAccount(host, transfer.userID)
  return sides
}
