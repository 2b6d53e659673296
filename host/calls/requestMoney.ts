import { SUB_ACCOUNT_TYPE, TRANS_STATE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { longestNote } from '../../contract/inputLimits.ts'
import { isCurrency } from '../money/exchangeRates.ts'
import { limitPassedBy } from '../money/limits.ts'
import {
  changeSides,
  hasFunds,
  primaryAccountOf,
  sidesBetween,
  sidesOf,
  startRequest,
} from '../money/movements.ts'
import { alertTo } from '../outbox/Outbox.ts'
import { fullNameOf } from '../records/findUsers.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import {
  announce,
  cancelInitiated,
  initiatedTransaction,
  moneyAnswer,
  namedAccount,
  openTransaction,
  otherPerson,
  requireVerified,
  requireWithinLimits,
} from './moneyCall.ts'
import { finishTransfer } from './sendMoney.ts'

const { CANCELED, INITIATED, PENDING, REJECTED } = TRANS_STATE
const { MONEY_REQUEST } = TRANS_TYPE

/** In the request's fields, "from" is the user who pays and "to" is the user who asks for the money. */
export const requestMoneyCalls: SignedInCalls = {
  'POST /server/wallet/request-money/v2': (call) => {
    const { body, host, user } = call
    if (body.integer('toUserId') !== user.id) refuse('userId')
    requireVerified(call, 'toUserUnverified')
    // The payer's balance is checked only at the accept: the user who asks must not learn anything about it.
    const request = {
      from: primaryAccountOf(host.records, otherPerson(call, 'from').id),
      to: namedAccount(call),
      cents: body.cents('amount'),
      currencyCode: body.text('currencyCode'),
      description: body.optionalText('message').slice(0, longestNote),
    }
    // The payer's client must be able to show this currency.
    if (!isCurrency(request.currencyCode)) refuseAs(['currencyCode'], { type: 'any.only' })
    const isForCard = request.to.accountTypeID === SUB_ACCOUNT_TYPE.DEBIT_CARD
    if (isForCard && request.currencyCode !== 'USD') refuse('DebitToDebitMustBeUSD')
    const [, received] = sidesBetween(request, MONEY_REQUEST)
    if (limitPassedBy(host.records, received)) refuse('aboveAggregateBalanceLimit')
    return moneyAnswer(call, startRequest(host.records, request))
  },

  'PUT /server/wallet/request-money/confirm': (call) => {
    const request = initiatedTransaction(call, MONEY_REQUEST)
    return bringToBoth(call, request, { transStateID: PENDING }, 'Money_Request')
  },

  'PUT /server/wallet/request-money/accept': (call) => {
    const request = requestToPay(call)
    if (!hasFunds(call.host.records, request)) refuse('fundsUnavailable')
    requireWithinLimits(call, ...sidesOf(call.host.records, request))
    return moneyAnswer(call, finishTransfer(call, request))
  },

  'PUT /server/wallet/request-money/reject': (call) => {
    const reason = call.body.optionalText('rejectionMessage').slice(0, longestNote) || null
    const rejection = { transStateID: REJECTED, partnerResponseMessage: reason, rejectionMessage: reason }
    return bringToBoth(call, requestToPay(call), rejection, 'Money_Request_Rejected')
  },

  'PUT /server/wallet/request-money/cancel': (call) => {
    const request = openTransaction(call, MONEY_REQUEST, [INITIATED, PENDING])
    if (request.cents < 0) refuse('userId')
    if (request.transStateID === PENDING) {
      return bringToBoth(call, request, { transStateID: CANCELED }, 'Money_Request_Cancelled')
    }
    // The payer has never seen an unconfirmed request.
    const [cancelled = request] = cancelInitiated(call, MONEY_REQUEST)
    return moneyAnswer(call, cancelled)
  },
}

/** The request in the call. Refuses it unless this user has to pay it. */
const requestToPay = (call: SignedInCall) => {
  const request = openTransaction(call, MONEY_REQUEST, [PENDING])
  return request.cents < 0 ? request : refuse('userId')
}

/**
 * Changes both sides of a request, and informs both users in all their windows and by mail. The user who has acted gets
 * the mail `..._To`, the other user gets `..._From`.
 */
const bringToBoth = (
  call: SignedInCall,
  request: StoredTransaction,
  changes: Partial<StoredTransaction>,
  mailID: 'Money_Request' | 'Money_Request_Cancelled' | 'Money_Request_Rejected',
) => {
  const { host, user } = call
  const sides = changeSides(host.records, request, changes)
  announce(host, sides)

  const other = host.records.users.get(request.counterpartyID ?? 0)
  if (other) {
    const [asker, payer] = request.cents > 0 ? [user, other] : [other, user]
    const values = {
      amount: request,
      recipientName: fullNameOf(payer),
      senderName: fullNameOf(asker),
    }
    alertTo(host.outbox, user, TRANS_TYPE.MONEY_REQUEST, `${mailID}_To`, values)
    alertTo(host.outbox, other, TRANS_TYPE.MONEY_REQUEST, `${mailID}_From`, values)
  }
  return moneyAnswer(call, sides[0] ?? request)
}
