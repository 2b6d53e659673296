/** Cash that partners pay out and take in at their counters. */

import { PARTNER_TYPE, TRANS_STATE, TRANS_SUB_TYPE, TRANS_TYPE } from '../../contract/enumerations.ts'
import { partners } from '../../contract/partners.ts'
import type { Host } from '../Host.ts'
import { limitPassedBy } from '../money/limits.ts'
import { hasFunds } from '../money/movements.ts'
import type { StoredTransaction } from '../records/Transactions.ts'
import { placeOf } from '../seed/places.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import {
  endCashTransfer,
  sendDeposit,
  sendWithdrawal,
  startCashTransfer,
  transfersOnTheirWay,
} from './cashTransfers.ts'
import { initiatedTransaction, moneyAnswer, refuseAndEnd } from './moneyCall.ts'

const { BTS } = PARTNER_TYPE
const { DEPOSIT, WITHDRAWAL } = TRANS_TYPE

/** Businesses with restrictions at all their counters. */
const smallTills = ['Abarrotes Don Chuy', 'Abarrotes La Güera', 'Aling Nena Store', 'Tindahan ni Mang Tomas']
const withoutCoins = ['Papelería El Faro', 'Botika ng Bayanihan']
const closed = ['Ferretería Nopal', 'Isla Remittance Center']
const mostCents = 10_000_00
const mostCentsOfSmallTill = 3_000_00

const namedPartner = ({ body }: SignedInCall) => {
  const partnerTypeID = body.integer('partner')
  const { currencyCode, fee, payOutType } = partners.get(partnerTypeID)?.counters ?? refuse('partner')
  if (!body.has('partnerReference')) refuseAs(['partnerReference'], { type: 'any.required' })
  const place = placeOf(partnerTypeID, body.integer('partnerReference')) ?? refuse('invalidBranch')
  const { addressFull, locationID, name, phone } = place
  return {
    name,
    payOutType,
    order: {
      currencyCode,
      feeCents: -fee,
      partnerReference: String(locationID),
      partnerTypeID,
      transactionLocation: {
        __typename: 'TransactionLocation' as const,
        addressFull,
        name,
        phone,
      },
    },
  }
}

/** Starts a withdrawal that the user picks up in cash at a counter. */
export const startPickUp = (call: SignedInCall) => {
  const { name, order, payOutType } = namedPartner(call)
  if (call.body.integer('subType') !== payOutType) refuse('subType')
  const cents = call.body.centsOut('amount')
  if (withoutCoins.includes(name) && cents % 100 !== 0) refuse('centsNotAllowed')
  if (cents > (smallTills.includes(name) ? mostCentsOfSmallTill : mostCents)) refuse('overPayoutLimit')
  return startCashTransfer(call, {
    ...order,
    cents: order.feeCents - cents,
    transTypeID: WITHDRAWAL,
    transSubTypeID: payOutType,
    partnerTransactionStateID: order.partnerTypeID === BTS ? 'OPE' : null,
  })
}

/** Starts a deposit. The user hands in the cash and the fee at a counter. */
export const startHandIn = (call: SignedInCall) => {
  if (call.body.integer('subType') !== TRANS_SUB_TYPE.CASH) refuse('subType')
  return startCashTransfer(call, {
    ...namedPartner(call).order,
    cents: call.body.cents('amount'),
    transTypeID: DEPOSIT,
    transSubTypeID: TRANS_SUB_TYPE.CASH,
  })
}

export const isAtCounter = ({ partnerTypeID }: StoredTransaction) =>
  Boolean(partners.get(partnerTypeID ?? 0)?.counters)

/** Gives the order the number by which the counter finds it. */
const withNumber = ({ records }: Host, { partnerTypeID, transID }: StoredTransaction) =>
  records.transactions.change(transID, {
    inpamexNoRemittance: 5_550_000 + transID,
    partnerTransactionStateID: partnerTypeID === BTS ? 'ONP' : null,
  })

/** The user has confirmed the deposit: the counter now expects the cash. */
export const awaitHandIn = (host: Host, deposit: StoredTransaction) =>
  sendDeposit(host, withNumber(host, deposit))

/** Sends the money to the counter. If the partner refuses the withdrawal, it is cancelled. */
export const sendPickUp = (call: SignedInCall, withdrawal: StoredTransaction) => {
  const { host } = call
  const obstacle = hasFunds(host.records, withdrawal)
    ? limitPassedBy(host.records, withdrawal)
    : 'fundsUnavailable'
  // After these refusals the user can try again, except at BTS, which cancels the order.
  if (obstacle && withdrawal.partnerTypeID !== BTS) refuse(obstacle)
  const isClosed = closed.includes(withdrawal.transactionLocation?.name ?? '')
  const error = obstacle || host.trouble.cashPartnerError || (isClosed && 'inactiveLocation')
  if (error) refuseAndEnd(call, withdrawal, error, TRANS_STATE.CANCELED)
  return sendWithdrawal(host, withNumber(host, withdrawal))
}

/** BTS pays out only in Mexico, and needs the names of both people. */
const checkBtsOrder = ({ body }: SignedInCall) => {
  const corridor = [body.text('destinationCountry'), body.text('destinationCurrency')]
  if (corridor.join() !== 'MEX,MXP') refuse('unableToProcess')
  for (const person of ['sender', 'recipient']) {
    body.part(person).text(`${person}FirstName`)
    body.part(person).text(`${person}LastName`)
  }
}

export const cashCountersCalls: SignedInCalls = {
  'POST /server/bts/salv': (call) => {
    checkBtsOrder(call)
    if (call.body.integer('partner') !== BTS) refuse('partner')
    return startPickUp(call)
  },

  'POST /server/bts/sale': (call) => {
    const withdrawal = initiatedTransaction(call, WITHDRAWAL, 'transId')
    if (withdrawal.partnerTypeID !== BTS) refuse('partner')
    checkBtsOrder(call)
    const [sent = withdrawal] = sendPickUp(call, withdrawal)
    return moneyAnswer(call, sent)
  },
}

/** Plays the counters: completes all orders that wait there, or sends them back because nobody has come. */
export const endAtCounters = (host: Host, userID: number, isSentBack: boolean) => {
  for (const transfer of transfersOnTheirWay(host, userID).filter(isAtCounter)) {
    const partnerTransactionStateID =
      transfer.partnerTypeID === BTS ? (isSentBack ? 'ORE' : 'OPA') : transfer.partnerTransactionStateID
    const told = host.records.transactions.change(transfer.transID, { partnerTransactionStateID })
    endCashTransfer(host, told, isSentBack)
  }
}
