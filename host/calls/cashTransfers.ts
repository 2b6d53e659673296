/** What all deposits and withdrawals have in common, whether through a bank or at a partner's counter. */

import {
  PARTNER_TYPE,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import type { WesternUnionAnswer, WesternUnionOrder } from '../../contract/westernUnionRecords.ts'
import type { Host } from '../Host.ts'
import { linkedAccountOf } from '../money/linkedAccounts.ts'
import { changeState, costOf, hasFunds, moveMoney, takeBack } from '../money/movements.ts'
import { payOutClosedAccount } from '../money/payOutClosedAccount.ts'
import { alertTo } from '../outbox/Outbox.ts'
import type { StoredTransaction, TransactionDraft } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'
import { announce, moneyAnswer, ownAccount, requireVerified, requireWithinLimits } from './moneyCall.ts'

const { CANCELED, COMPLETE, INITIATED, PENDING, REJECTED } = TRANS_STATE

/** Starts a deposit or withdrawal, which the user then has to confirm. */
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

/** The mails to the user: the money is on its way, it has arrived, or the transfer has failed. */
const mails = {
  bankDeposit: ['Deposit_Bank_Pending', 'Deposit_Complete', 'Deposit_Not_Arrived'],
  handIn: ['Deposit_Cash_Pending', 'Deposit_Complete', 'Deposit_Not_Arrived'],
  bankWithdrawal: ['Withdrawal_Bank_Pending', 'Withdrawal_Bank_Confirmed', 'Refund'],
  pickUp: ['BTS_Withdrawal_Ready', 'BTS_Withdrawal_Retrieved', 'Refund'],
  pickUpByOther: ['Western_Union_Ready', 'Western_Union_Picked_Up', 'Refund'],
  paidAtCounter: ['Western_Union_Ready', 'Western_Union_Picked_Up', 'Refund_At_Counter'],
} as const

const wayOf = (transfer: StoredTransaction) => {
  if (transfer.transTypeID === TRANS_TYPE.DEPOSIT) return isByBank(transfer) ? 'bankDeposit' : 'handIn'
  if (isByBank(transfer)) return 'bankWithdrawal'
  if (transfer.partnerTypeID !== PARTNER_TYPE.WESTERN_UNION_OBRIN) return 'pickUp'
  return transfer.transSubTypeID === TRANS_SUB_TYPE.WU_USER_TO_THIRD_PARTY_CASH_OUT
    ? 'paidAtCounter'
    : 'pickUpByOther'
}

/** The name of the person who has sent the money through Western Union, or picks it up. */
export const westernUnionPersonOf = ({ cents, partnerReference }: StoredTransaction) => {
  const order: WesternUnionOrder = JSON.parse(partnerReference ?? '{}')
  const person = cents < 0 ? 'receiver' : 'sender'
  return [order[`${person}Name1`], order[`${person}Name2`], order[`${person}Name3`]].filter(Boolean).join(' ')
}

/** For the mails: where the cash is handed over, and the number of the order. */
const counterOf = (transfer: StoredTransaction): Readonly<Record<string, string | number>> => {
  if (transfer.partnerTypeID === PARTNER_TYPE.WESTERN_UNION_OBRIN) {
    const { mtcn = '' }: WesternUnionAnswer = JSON.parse(transfer.partnerResponseMessage ?? '{}')
    return { receiverName: westernUnionPersonOf(transfer), reference: mtcn }
  }
  const { addressFull, name } = transfer.transactionLocation ?? {}
  return { partnerName: `${name}, ${addressFull}`, reference: transfer.inpamexNoRemittance ?? '' }
}

const mailIdOf = (transfer: StoredTransaction) => {
  const [sent, done, failed] = mails[wayOf(transfer)]
  switch (transfer.transStateID) {
    // In these two states there is a mail only for cash-outs that the user pays for at a Western Union counter.
    case INITIATED:
      return 'Western_Union_To_Pay'
    case CANCELED:
      return 'Western_Union_Unpaid'
    case COMPLETE:
      return done
    case REJECTED:
      return failed
    default:
      return sent
  }
}

export const mailAbout = ({ outbox, records }: Host, transfer: StoredTransaction) => {
  const user = records.users.get(transfer.userID)
  if (!user) return
  const { fee, ...sums } = costOf(transfer)
  const values = {
    ...sums,
    bankAccountName: linkedAccountOf(user, transfer)?.customerName ?? '',
    ...counterOf(transfer),
  }
  const { transStateID, transTypeID } = transfer
  const isOff = transStateID === REJECTED || transStateID === CANCELED
  alertTo(outbox, user, transTypeID, mailIdOf(transfer), isOff ? values : { ...values, fee })
}

/** Shows the new state on the user's open pages, and sends a mail about it. */
export const finish = (host: Host, sides: readonly StoredTransaction[]) => {
  announce(host, sides)
  const [transfer] = sides
  if (transfer) mailAbout(host, transfer)
  return sides
}

/** The deposit is now pending. No money has arrived yet: the bank or the counter still has to send it. */
export const sendDeposit = (host: Host, deposit: StoredTransaction) =>
  finish(host, changeState(host.records, deposit, PENDING))

/** The money leaves the account, and is on its way to the bank or the counter. */
export const sendWithdrawal = (host: Host, withdrawal: StoredTransaction) =>
  finish(host, moveMoney(host.records, withdrawal, PENDING))

/** The transfer has succeeded. The money of a deposit arrives only now. */
const settle = (host: Host, transfer: StoredTransaction) =>
  transfer.transTypeID === TRANS_TYPE.DEPOSIT
    ? finish(host, moveMoney(host.records, transfer, COMPLETE))
    : finish(host, changeState(host.records, transfer, COMPLETE))

/** The transfer has failed. The money of a withdrawal returns, with its fee. */
const sendBack = (host: Host, transfer: StoredTransaction) =>
  finish(
    host,
    transfer.transTypeID === TRANS_TYPE.DEPOSIT
      ? changeState(host.records, transfer, REJECTED)
      : takeBack(host.records, transfer, REJECTED),
  )

/** All pending transactions of the user. The callers select those of their own partner. */
export const transfersOnTheirWay = ({ records }: Host, userID: number) =>
  records.transactionsOf(userID).filter(({ transStateID }) => transStateID === PENDING)

export const endCashTransfer = (host: Host, transfer: StoredTransaction, isSentBack: boolean) => {
  const sides = (isSentBack ? sendBack : settle)(host, transfer)
  payOutClosedAccount(host, transfer.userID)
  return sides
}
