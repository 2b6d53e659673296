/*
 * Sends money to another person in two steps. The first call checks the request and stores a
 * transfer without moving money; the accept then moves it, or the cancel drops it. Funds and
 * limits are checked in both steps, since balances can change in between. `finishTransfer` is
 * shared with the accept of money requests.
 */
import { SUB_ACCOUNT_TYPE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { longestNote } from '../../contract/inputLimits.ts'
import { cardLimits, obrinCodeAmount } from '../../contract/terms.ts'
import type { Caller } from '../Host.ts'
import {
  accountOfType,
  hasFunds,
  moveMoney,
  primaryAccountOf,
  sidesBetween,
  sidesOf,
  startTransfer,
} from '../money/movements.ts'
import { alertTo } from '../outbox/Outbox.ts'
import { fullNameOf } from '../records/findUsers.ts'
import type { UserRecord } from '../records/Records.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import {
  announce,
  askCardProcessor,
  cancelInitiated,
  initiatedTransaction,
  moneyAnswer,
  namedAccount,
  otherPerson,
  ownAccount,
  requireWithinLimits,
} from './moneyCall.ts'

export const sendMoneyCalls: SignedInCalls = {
  'POST /server/wallet/transfer/v2': (call) => {
    const { body, host, user } = call
    if (body.integer('fromUserId') !== user.id) refuse('userId')
    const recipient = otherPerson(call, 'to')
    // The mere presence of `subType` selects a payment from card to card; its value isn't read.
    // Otherwise the money goes from the named account to the recipient's primary account.
    const transfer = {
      ...(body.has('subType')
        ? cardAccounts(call, recipient)
        : { from: namedAccount(call), to: primaryAccountOf(host.records, recipient.id) }),
      cents: body.cents('amount'),
      currencyCode: body.text('currencyCode'),
      description: body.optionalText('message').slice(0, longestNote),
    }
    // The whole balance can be sent: 500 cents out of 500 pass, 501 are refused.
    if (host.records.ledger.centsOf(transfer.from.accountID, transfer.currencyCode) < transfer.cents) {
      refuse('fundsUnavailable')
    }
    requireWithinLimits(call, ...sidesBetween(transfer, TRANS_TYPE.TRANSFER))
    return moneyAnswer(call, startTransfer(host.records, transfer))
  },

  'PUT /server/wallet/transfer/accept': (call) => {
    const { edition, host, session } = call
    const transfer = initiatedTransaction(call, TRANS_TYPE.TRANSFER)
    // The payer's side holds the amount as a negative number, hence the minus: -30000 is compared
    // as 30000. An amount equal to `obrinCodeAmount` already counts as large.
    const isLarge = edition.metadata.largeTransfersNeedCode && -transfer.cents >= obrinCodeAmount
    if (isLarge && !session.hasSecondFactor) refuse('highRiskUser')
    if (!hasFunds(host.records, transfer)) refuse('fundsUnavailable')
    requireWithinLimits(call, ...sidesOf(host.records, transfer))
    // Stands after the other checks and before the move. If it throws, no money has moved.
    askCardProcessor(call, transfer)
    return moneyAnswer(call, finishTransfer(call, transfer))
  },

  'PUT /server/wallet/transfer/cancel': (call) => {
    // The list can be empty. Then `transfer` is undefined, and so is the result.
    const [transfer] = cancelInitiated(call, TRANS_TYPE.TRANSFER)
    return transfer && moneyAnswer(call, transfer)
  },
}

/** Moves the money of a transfer, and informs both users. */
export const finishTransfer = ({ host }: Pick<Caller, 'host'>, transfer: StoredTransaction) => {
  const sides = moveMoney(host.records, transfer)
  announce(host, sides)

  // Callers must pass the payer's side, because its `userID` is taken as the sender and its
  // `counterpartyID` as the recipient. For money requests `requestToPay` sees to this.
  const sender = host.records.users.get(transfer.userID)
  const recipient = host.records.users.get(transfer.counterpartyID ?? 0)
  // By now the money has moved and the sides are announced; a user who isn't found only stops the
  // mails.
  if (sender && recipient) {
    alertTo(host.outbox, sender, TRANS_TYPE.TRANSFER, 'Transfer_Sent_To', {
      amount: transfer,
      recipientName: fullNameOf(recipient),
    })
    alertTo(host.outbox, recipient, TRANS_TYPE.TRANSFER, 'Transfer_Received_From', {
      amount: transfer,
      senderName: fullNameOf(sender),
    })
  }
  return sides[0] ?? transfer
}

/**
 * The result is spread into the transfer, so `transSubTypeID` is set only for payments between
 * cards.
 */
const cardAccounts = (call: SignedInCall, recipient: UserRecord) => {
  const { body } = call
  const from = ownAccount(call, body.integer('accountID'))
  if (from.accountTypeID !== SUB_ACCOUNT_TYPE.DEBIT_CARD) refuse('DebitToDebitTransferMustBothBeDebitCards')
  if (body.text('currencyCode') !== 'USD') refuse('DebitToDebitMustBeUSD')
  // Exactly the least amount is accepted.
  if (body.cents('amount') < cardLimits.leastToCard) refuse('belowMinimumDebitSendAmount')
  const to = accountOfType(call.host.records, recipient.id, SUB_ACCOUNT_TYPE.DEBIT_CARD)
  return {
    from,
    to: to ?? refuse('userHasNoDebitAccount'),
    transSubTypeID: TRANS_SUB_TYPE.DEBIT_TO_DEBIT_TRANSFER,
  }
}
