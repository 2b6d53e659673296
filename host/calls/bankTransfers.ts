import {
  LINKED_ACCOUNT_STATUS,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_SUB_TYPE,
  TRANS_TYPE,
} from '../../contract/enumerations.ts'
import type { Host } from '../Host.ts'
import { changeState, hasFunds, moveMoney, takeBack } from '../money/movements.ts'
import { mailTo, moneyText } from '../outbox/Outbox.ts'
import type { StoredTransaction, TransactionDraft } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall } from '../transport/restCalls.ts'
import { announce, moneyAnswer, ownAccount, requireVerified } from './moneyCall.ts'

/** What deposits from a bank and withdrawals to one share. */

const { COMPLETE, PENDING, REJECTED } = TRANS_STATE

/** The user's own bank account, proved to be so, or activated paycard. */
export const linkedBank = ({ user }: SignedInCall, userBankID: number) =>
  [...user.banks, ...user.payCards].find(
    (bank) => bank.userBankID === userBankID && bank.accountStatus === LINKED_ACCOUNT_STATUS.LINKED,
  ) ?? refuse('partnerReference')

type Transfer = Pick<TransactionDraft, 'transTypeID' | 'cents' | 'feeCents'>

/** Begins a deposit or withdrawal that waits for its user's confirmation. */
export const startBankTransfer = (call: SignedInCall, transfer: Transfer) => {
  const { body, host, user } = call
  const { accountID, accountTypeID } = ownAccount(call, body.integer('accountID'))
  if (body.integer('subType') !== TRANS_SUB_TYPE.ACH) refuse('subType')
  const currencyCode = body.text('currencyCode')
  requireVerified(call)
  if (accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD) refuse('invalidAccountType')
  if (currencyCode !== 'USD') refuse('invalidCurrency')
  const { userBankID } = linkedBank(call, body.integer('partnerReference'))
  const payment = { ...transfer, accountID, currencyCode }
  if (payment.cents < 0 && !hasFunds(host.records, payment)) refuse('fundsUnavailable')
  const draft = {
    ...payment,
    userID: user.id,
    transSubTypeID: TRANS_SUB_TYPE.ACH,
    partnerReference: String(userBankID),
  }
  return moneyAnswer(call, host.records.transactions.add(draft, Date.now()))
}

/** Writes to the owner about money on its way from or to a bank. */
const mailAbout = ({ outbox, records }: Host, transaction: StoredTransaction, id: string) => {
  const { cents, currencyCode, feeCents, partnerReference, userID } = transaction
  const user = records.users.get(userID)
  if (!user) return
  const bank = [...user.banks, ...user.payCards].find(
    ({ userBankID }) => String(userBankID) === partnerReference,
  )
  const amount = moneyText(cents < 0 ? cents - feeCents : cents, currencyCode)
  mailTo(outbox, user, id, { amount, bankAccountName: bank?.customerName ?? '' })
}

const finish = (host: Host, sides: readonly StoredTransaction[], mailID?: string) => {
  announce(host, sides)
  const [transaction] = sides
  if (transaction && mailID) mailAbout(host, transaction, mailID)
  return sides
}

/** The bank is asked for the money; none is here yet. */
export const sendDeposit = (host: Host, deposit: StoredTransaction) =>
  finish(host, changeState(host.records, deposit, PENDING), 'Deposit_Bank_Pending')

/** The money leaves for the bank. */
export const sendWithdrawal = (host: Host, withdrawal: StoredTransaction) =>
  finish(host, moveMoney(host.records, withdrawal, PENDING), 'Withdrawal_Bank_Pending')

/** The bank has paid, or has taken the money in. */
const settle = (host: Host, transfer: StoredTransaction) =>
  transfer.transTypeID === TRANS_TYPE.DEPOSIT
    ? finish(host, moveMoney(host.records, transfer, COMPLETE), 'Deposit_Complete')
    : finish(host, changeState(host.records, transfer, COMPLETE), 'Withdrawal_Bank_Confirmed')

/** The bank wants nothing of it: no money comes, and what has left returns with its fee. */
const sendBack = (host: Host, transfer: StoredTransaction) =>
  finish(
    host,
    transfer.transTypeID === TRANS_TYPE.DEPOSIT
      ? changeState(host.records, transfer, REJECTED)
      : takeBack(host.records, transfer, REJECTED),
  )

/** Ends everything that is on its way between the user and the banks. */
export const endBankTransfers = (host: Host, userID: number, isSentBack: boolean) => {
  const onTheirWay = host.records
    .accountsOf(userID)
    .flatMap(({ accountID }) => host.records.transactions.ofAccount(accountID))
    .filter(
      ({ transStateID, transSubTypeID }) => transStateID === PENDING && transSubTypeID === TRANS_SUB_TYPE.ACH,
    )
  for (const transfer of onTheirWay) (isSentBack ? sendBack : settle)(host, transfer)
}
