/*
 * Sends the requests that create, accept and cancel deposits and withdrawals. `callsOf` builds the
 * direction into the paths, so both directions share one implementation. When creating or
 * accepting, the partner decides the service, and Western Union has one of its own. New BTS orders
 * take a separate way through `startBtsOrder`.
 */
import { PARTNER_TYPE } from '../../../../contract/enumerations'
import type { MoneyAnswer } from '../../../core/services/AppEvent'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { createTransaction } from '../flow/createTransaction'
import type { TransactionCall } from '../flow/updateTransaction'
import { startBtsOrder } from './bts/btsCalls'
import type { CashDirection } from './cashMethods'

/**
 * `amount` has no sign for the direction yet. `initiate` adds it, so a withdrawal of 50 is sent as
 * -50.
 */
export interface CashRequest {
  readonly accountID: number
  readonly accountType: number
  readonly amount: number
  readonly currencyCode: string
  readonly appId?: number
  readonly partner?: number
  readonly partnerReference?: number
  readonly subType: number
  readonly userId: number
}

const isWesternUnion = (partner?: number | null) => partner === PARTNER_TYPE.WESTERN_UNION_OBRIN
const serviceOf = (partner?: number | null) => (isWesternUnion(partner) ? 'obrin-wu2' : 'wallet')

/** In ms. Western Union needs more time, and so does every confirmation. */
const timeout = 30_000
const partnerTimeout = 90_000

/**
 * Returns a call that takes its ids from the transaction. Without a `partnerTypeID`, the body has
 * no `partner` key, since spreading a falsy value adds nothing. `more` comes last, so it would
 * replace a key of the same name.
 */
const update =
  (service: string, path: string, time = timeout, more?: object): TransactionCall =>
  ({ partnerTypeID, transID, userID }, requestID) =>
    outcomeOf<MoneyAnswer>(
      request
        .put(`/server/${service}/${path}`)
        .requestID(requestID)
        .send({ ...(partnerTypeID && { partner: partnerTypeID }), transId: transID, userId: userID, ...more })
        .timeout(time),
    )

const callsOf = (direction: CashDirection) => ({
  initiate: (order: CashRequest, requestID: string) => {
    // Withdrawals have a negative amount.
    const amount = direction === 'withdraw' ? -order.amount : order.amount
    // The sign is set before this branch because BTS orders need it as well.
    if (order.partner === PARTNER_TYPE.BTS) return startBtsOrder({ ...order, amount }, requestID)
    const time = isWesternUnion(order.partner) ? partnerTimeout : timeout
    const create = createTransaction(`${serviceOf(order.partner)}/${direction}`, time)
    return create({ ...order, amount }, requestID)
  },
  /** `more` is added to the request's body. */
  accept:
    (more: object): TransactionCall =>
    (transaction, requestID) => {
      const call = update(serviceOf(transaction.partnerTypeID), `${direction}/accept`, partnerTimeout, more)
      return call(transaction, requestID)
    },
  cancel: update('wallet', `${direction}/cancel`),
})

export const cashCalls = { deposit: callsOf('deposit'), withdraw: callsOf('withdraw') }
